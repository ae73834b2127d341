import { expect, test } from 'vitest';
import type { Club, ClubLoad, SentClubInvite } from '@/domain/records';
import { inviteStanding, membersKnown, withUserState } from './rules';

test.each([
  [['kite'], 'kite is a member'],
  [['kite', 'lark'], 'kite, lark are members'],
  [['kite', 'lark', 'moss', 'reed', 'rush'], 'kite, lark, moss 2 others are members'],
])('%j reads "%s"', (handles, text) => {
  expect(membersKnown(handles.map((handle) => ({ handle })))).toBe(text);
});

test('an invite tells more than the membership, and a join request is nothing to take back', () => {
  const item = (_id: string, change: Partial<SentClubInvite>): SentClubInvite => ({
    _id,
    type: 'club_invite',
    club: 'owls',
    sender: 'asha',
    invitee_status: 'invited',
    ...change,
  });
  const invites = [
    item('1', { receiver: 'vikram', invitee_status: 'accepted' }),
    item('2', { sender: 'meera', type: 'club_request', invitee_status: 'requested' }),
    item('3', { receiver: 'divya', invitee_status: 'nominated' }),
  ];
  const club = {
    captains: [],
    members: ['asha', 'vikram'].map((_id) => ({ _id, handle: _id, name: '', profile_picture: '' })),
  };
  const standings = ['vikram', 'meera', 'divya', 'asha', 'karthik'].map((id) =>
    inviteStanding(invites, club, id, 'asha'),
  );
  expect(standings).toEqual([
    { state: 'accepted', inviteId: '1' },
    { state: 'requested', inviteId: undefined },
    { state: 'nominated', inviteId: '3' },
    { state: 'In-club' },
    { state: 'Invite' },
  ]);
  // What others have sent is only for captains to take back.
  expect(inviteStanding(invites, club, 'divya', 'vikram')).toEqual({ state: 'nominated' });
  const led = { ...club, captains: club.members };
  expect(inviteStanding(invites, led, 'divya', 'vikram')).toMatchObject({ inviteId: '3' });
});

test('how the viewer stands with a club is kept where its next load leaves that out', () => {
  const load = (_id: string, more?: Partial<ClubLoad>): ClubLoad => ({ club: { _id } as Club, ...more });
  const invited = load('owls', { user_state: 'invited', requestId: 'one' });
  expect(withUserState(load('owls'), invited)).toEqual(invited);
  expect(withUserState(load('owls', { user_state: 'none' }), invited)).toEqual(
    load('owls', { user_state: 'none' }),
  );
  expect(withUserState(load('kites'), invited)).toEqual(load('kites'));
});
