/*
 * Builds the community in steps that depend on each other: members first, then the works of the
 * artists among them, then a timeline that receives these artists and works.
 */
import { COMMUNITY_SIZE } from './member';
import { seedFollows, seedMembers } from './members';
import { seedPortfolio } from './portfolio';
import { seedPoints } from './rewards';
import type { Seed } from './seed';
import { seedTimeline } from './timeline';

/** Creates the members in `MEMBERS`. The first `COMMUNITY_SIZE` members also get follows, works, posts and points. */
export function seedCommunity(): Seed {
  // The order of the members decides who is in the community. Artists need a finished registration
  // and a text in `about_me`; for points, the text is enough.
  const members = seedMembers();
  const community = members.slice(0, COMMUNITY_SIZE);
  const artists = community.filter((member) => member.registration_step === 'finish' && member.about_me);
  const portfolio = seedPortfolio(artists);
  return {
    members,
    follows: seedFollows(community),
    ...portfolio,
    ...seedTimeline({ authors: artists, ...portfolio }),
    points: seedPoints(community.filter((member) => member.about_me).map((member) => member.id_user)),
  };
}
