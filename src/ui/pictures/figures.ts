import type { Gradient, Shape } from './drawing';

export type Point = [x: number, y: number];

/** Angles in degrees: 0 points down, 90 to the right, 180 up. Of two limbs the further one comes first. */
export interface Pose {
  torso: number;
  head: number;
  /** Upper arm and forearm. */
  arms: [Point, Point];
  /** Thigh, shin and foot. */
  legs: [[number, number, number], [number, number, number]];
}

type Lit = [light: string, dark: string];

export interface Look {
  skin: Lit;
  hair: string;
  top: Lit;
  bottom: Lit;
  shoes: string;
  /** Where long hair flies to. */
  tail?: number;
}

export const along = ([x, y]: Point, degrees: number, length: number): Point => {
  const angle = (degrees * Math.PI) / 180;
  return [x + Math.sin(angle) * length, y + Math.cos(angle) * length];
};

const between = ([x, y]: Point, [u, v]: Point, part: number): Point => [
  x + (u - x) * part,
  y + (v - y) * part,
];

/** A line with round ends that may be thicker at one of them. */
export const bone = (a: Point, ra: number, b: Point, rb = ra) => {
  const length = Math.hypot(b[0] - a[0], b[1] - a[1]) || 1;
  const [x, y] = [(a[1] - b[1]) / length, (b[0] - a[0]) / length];
  const at = ([u, v]: Point, r: number) => `${(u + x * r).toFixed(1)} ${(v + y * r).toFixed(1)}`;
  return `M${at(a, ra)}L${at(b, rb)}A${rb} ${rb} 0 0 0 ${at(b, -rb)}L${at(a, -ra)}A${ra} ${ra} 0 0 0 ${at(a, ra)}Z`;
};

interface Player {
  shapes: Shape[];
  /** The further one first. */
  hands: [Point, Point];
}

/**
 * A player some 190 units high, drawn from a few angles, with light from behind. `ground` is where the shadow
 * meets the feet. Facing left mirrors the pose.
 */
export const player = (
  hip: Point,
  size: number,
  pose: Pose,
  look: Look,
  { ground = hip[1] + 100 * size, left = false } = {},
): Player => {
  const s = (length: number) => length * size;
  const turn = left ? -1 : 1;
  const go = (from: Point, degrees: number, length: number) => along(from, degrees * turn, s(length));

  const neck = go(hip, pose.torso + 180, 53);
  const head = go(neck, pose.head + 180, 24);
  const arms = pose.arms.map(([upper, fore], near) => {
    const shoulder = go(go(neck, pose.torso, 6), pose.torso + 90, near ? -7 : 9);
    const elbow = go(shoulder, upper, 30);
    return { shoulder, elbow, hand: go(elbow, fore, 29) };
  });
  const legs = pose.legs.map(([thigh, shin, foot], near) => {
    const joint = go(hip, pose.torso + 90, near ? -4 : 5);
    const knee = go(joint, thigh, 47);
    const ankle = go(knee, shin, 47);
    return { joint, knee, ankle, toe: go(ankle, foot, 13) };
  });

  const armSkin = ({ shoulder, elbow, hand }: (typeof arms)[0]) =>
    bone(shoulder, s(6.5), elbow, s(5)) + bone(elbow, s(5), hand, s(3.8)) + bone(hand, s(4.6), hand);
  const sleeve = ({ shoulder, elbow }: (typeof arms)[0]) =>
    bone(shoulder, s(8.5), between(shoulder, elbow, 0.6), s(7.6));
  const legSkin = ({ joint, knee, ankle }: (typeof legs)[0]) =>
    bone(joint, s(10.5), knee, s(6.8)) + bone(knee, s(7), ankle, s(4.4));
  const shorts = ({ joint, knee }: (typeof legs)[0]) => bone(joint, s(12), between(joint, knee, 0.62), s(11));
  const sock = ({ knee, ankle }: (typeof legs)[0]) => bone(between(knee, ankle, 0.45), s(6.6), ankle, s(5));
  const shoe = ({ ankle, toe }: (typeof legs)[0]) => bone(ankle, s(6), toe, s(4.6));

  const torso = bone(go(neck, pose.torso, 9), s(16.5), hip, s(12));
  const chin = go(go(head, pose.head, 4), pose.head + 90, 3);
  const face = bone(neck, s(6), go(head, pose.head, 6), s(5.5)) + bone(chin, s(9.6), go(chin, pose.head, 1));
  const hair =
    bone(head, s(12.6), go(head, pose.head, 1)) +
    (look.tail === undefined ? '' : bone(go(head, pose.head - 90, 8), s(5), go(head, look.tail, 32), s(2)));

  const [farArm, nearArm] = arms;
  const [farLeg, nearLeg] = legs;
  const far =
    armSkin(farArm) + sleeve(farArm) + legSkin(farLeg) + shorts(farLeg) + sock(farLeg) + shoe(farLeg);
  const near = armSkin(nearArm) + sleeve(nearArm) + legSkin(nearLeg) + shorts(nearLeg) + shoe(nearLeg);
  const all = far + near + torso + face + hair;

  const lit = (colors: Lit): Gradient => ({
    from: [hip[0] - s(30), hip[1] - s(80)],
    to: [hip[0] + s(34), hip[1] + s(60)],
    colors,
  });
  const [skin, top, bottom] = [lit(look.skin), lit(look.top), lit(look.bottom)];
  return {
    hands: [farArm.hand, nearArm.hand],
    shapes: [
      {
        d: all,
        paint: { from: [0, ground], to: [0, ground - s(190)], colors: ['#020814', '#02081400'] },
        opacity: 0.75,
        at: `matrix(1 0 ${turn * 0.35} -0.42 ${-turn * 0.35 * ground} ${1.42 * ground})`,
      },
      { d: all, paint: '#CFE0FF', at: [-s(1.5), -s(1.9)] },
      { d: armSkin(farArm) + legSkin(farLeg), paint: skin },
      { d: sleeve(farArm), paint: top },
      { d: shorts(farLeg), paint: bottom },
      { d: sock(farLeg), paint: '#fff' },
      { d: shoe(farLeg), paint: look.shoes },
      { d: far, paint: '#061433', opacity: 0.42 },
      { d: legSkin(nearLeg), paint: skin },
      { d: sock(nearLeg), paint: '#fff' },
      { d: shoe(nearLeg), paint: look.shoes },
      { d: shorts(nearLeg), paint: bottom },
      { d: torso, paint: top },
      { d: hair, paint: look.hair },
      { d: face, paint: skin },
      { d: armSkin(nearArm), paint: skin },
      { d: sleeve(nearArm), paint: top },
    ],
  };
};
