interface Question {
  body: string;
  no: string;
  yes: string;
}

/** What is asked before something happens to a club, or to one of its members. */
export const questions = {
  join: {
    body: 'Your request needs to be accepted by a captain before you can join.',
    no: 'Cancel',
    yes: 'Request to join',
  },
  takeBack: { body: 'Do you want to cancel your join request?', no: 'No', yes: 'Yes, Cancel' },
  leave: { body: 'You want to leave Club ?', no: 'No', yes: 'Leave' },
  delete: { body: 'You want to Delete Club ?', no: 'No', yes: 'Delete' },
  promote: {
    body: 'Captains can accept member requests and assign other captains. But they can’t remove you from Captaincy.',
    no: 'No',
    yes: 'Yes',
  },
  remove: { body: 'You want to remove {handle} ?', no: 'No', yes: 'Yes' },
} satisfies Record<string, Question>;

export type QuestionKind = keyof typeof questions;
