interface Conversation {
  title: string;
  lines: string[];
}

/** Show what the lists look like. The real conversations are among the player's chats. */
export const past: Conversation[] = [
  {
    title: 'Refund has not arrived',
    lines: ['ID: #7KQ2M9XA41TB  •  March 4th, 6:20 pm', 'Tower Park Turf, Anna Nagar'],
  },
];

export const active: Conversation[] = [
  {
    title: 'Court was taken',
    lines: ['ID: #P3ZD80WLR6VN  •  May 9th, 8:05 am', 'Shuttle House, Kilpauk'],
  },
  { title: 'Wrong amount on the receipt', lines: ['Sixer Box, Nungambakkam'] },
  { title: 'Player did not show up', lines: ['Hoop Yard, Adyar'] },
];
