import { settings } from '@/domain/settings';
import type { Block } from './block';

const { company, websiteHosts } = settings;

export const terms: Block[] = [
  [
    'body',
    '1. These terms are the agreement between you and us about the use of Zendaro. Please read them before you sign in. By entering your mobile number and using the app, you accept them. If you do not agree with them, please do not use Zendaro.',
  ],
  [
    'body',
    '2. The Privacy Policy belongs to these terms. It tells which personal information we collect, what we use it for and whom we share it with.',
  ],
  [
    'body',
    `3. In these terms, “we” and “us” mean ${company.name}, with its registered office in ${company.address}. “You” means everyone who uses the platform. “Platform” means the Zendaro app and the website ${websiteHosts[0]}.`,
  ],

  ['heading', 'I. The platform and its services'],
  [
    'body',
    '1. Zendaro helps amateur players to find sports venues, to book courts and grounds, to host and join games, to share what a game costs, and to stay in touch with the people they play with.',
  ],
  [
    'body',
    '2. The venues are run by independent businesses. We show their slots, take bookings and payments for them and pass these on. The venue itself provides the court and is responsible for its condition, safety and staff.',
  ],
  [
    'body',
    '3. We may add, change or remove features. If we end a service that you have paid for and not yet used, we refund you for it.',
  ],

  ['heading', 'II. Your account'],
  [
    'body',
    '1. You need an Indian mobile number to sign in. You must be at least 18 years old, or use Zendaro with the consent and under the supervision of a parent or guardian who accepts these terms for you.',
  ],
  [
    'body',
    '2. Please give your real name and keep your details correct. Hosts and venues rely on them to know who will be on court.',
  ],
  [
    'body',
    '3. Each person may have one account. It is yours alone: do not sell it, lend it or let others play under your name.',
  ],
  [
    'body',
    '4. One-time codes are the key to your account. Never share one with anybody. We will never ask you for a code by phone or message.',
  ],
  [
    'body',
    `5. You answer for what is done through your account. If you believe that somebody else uses it, tell us at once at ${company.email}.`,
  ],

  ['heading', 'III. Bookings and games'],
  [
    'body',
    '1. A booking is made once the app confirms it. Each venue sets its own prices, rules and cancellation time. They are shown before you pay and are part of your booking.',
  ],
  [
    'body',
    '2. The host of a game decides who plays, what it costs and what its rules are. If you host, describe the game truthfully, treat everyone fairly and tell the players early if something changes.',
  ],
  [
    'body',
    '3. If you join a game, be there in time. If you cannot come, leave the game in the app so that somebody else can take your spot. Players who do not show up can be reported, and this lowers their reliability score.',
  ],

  ['heading', 'IV. What you post'],
  [
    'body',
    '1. Your photos, messages, comments and reviews remain yours. You allow us to store them and to show them on the platform for as long as you keep them there. Post only what is your own or what you may share, and review only venues and players that you have met.',
  ],

  ['heading', 'V. Payments, coins and refunds'],
  [
    'body',
    '1. All prices are in Indian rupees. The total, with taxes, the service fee and any discount, is shown before you pay. Payments are handled by licensed payment partners, whose own terms also apply.',
  ],
  [
    'body',
    '2. If you cancel within the cancellation time of the venue or the game, you get the refund that is shown when you cancel. After that time there may be none.',
  ],
  [
    'body',
    '3. A refund goes to the method that you have chosen: as Vesk Coins, to your UPI ID or to the account that you paid from. Coins arrive at once. Banks can take some business days.',
  ],
  [
    'body',
    '4. One Vesk Coin is worth one rupee when you pay in the app. Coins cannot be bought, sold, exchanged for cash or passed on to another person. We may take back coins that were credited by mistake or gained by cheating.',
  ],

  ['heading', 'VI. Services of others'],
  [
    'body',
    '1. The platform contains links to and services of others, such as maps, payment partners and the websites of venues. We do not control them. What you agree with them is between you and them.',
  ],

  ['heading', 'VII. What is not allowed'],
  ['body', '1. So that everyone can play safely and fairly, you must not:'],
  ['clause', 'a. break any law or invite others to do so;'],
  ['clause', 'b. pretend to be somebody else or give a false age;'],
  ['clause', 'c. open further accounts after we have closed yours;'],
  ['clause', 'd. threaten, bully, stalk or harass anyone, on court or in a chat;'],
  [
    'clause',
    'e. insult or exclude people for their religion, caste, gender, origin, disability or orientation;',
  ],
  ['clause', 'f. post anything obscene, violent or hateful;'],
  ['clause', 'g. post anything that harms or endangers children;'],
  ['clause', 'h. share the personal details of others without their consent;'],
  ['clause', 'i. collect data about players or venues, by hand or by a program;'],
  ['clause', 'j. use photos, names or texts that belong to somebody else;'],
  ['clause', 'k. send advertising or chain messages;'],
  ['clause', 'l. bet on games or offer bets;'],
  ['clause', 'm. arrange the result of a game for money or rewards;'],
  ['clause', 'n. book slots in order to sell them on at a higher price;'],
  ['clause', 'o. hold slots or spots that you do not mean to use;'],
  ['clause', 'p. take money for a game and not hold it;'],
  ['clause', 'q. pay with a card, account or UPI ID that you may not use;'],
  ['clause', 'r. ask your bank to take back a payment for a game that you have played;'],
  ['clause', 's. use coupons, coins or rewards in ways that they are not meant for;'],
  ['clause', 't. write reviews for money or about places where you have not played;'],
  ['clause', 'u. vote or rate players falsely, or get others to do so;'],
  ['clause', 'v. report players who have done nothing wrong;'],
  ['clause', 'w. damage the venue or its equipment, or ignore its rules;'],
  ['clause', 'x. play under the influence of alcohol or drugs, or bring weapons;'],
  ['clause', 'y. spread viruses, or disturb or overload the platform;'],
  ['clause', 'z. copy, take apart or get around any part of the platform or its security.'],

  ['heading', 'VIII. Liability'],
  ['heading', '1. Your health and safety'],
  [
    'body',
    'Sport carries a risk of injury. Decide for yourself whether you are fit to play, warm up, wear suitable gear and follow the rules of the venue. You take part in games at your own risk.',
  ],
  ['heading', '2. Our liability'],
  [
    'body',
    'We run the platform with care, but cannot promise that it always works without faults or interruption. We are not liable for what venues, hosts or other players do. Where we are liable, it is for no more than you paid for the booking or game concerned. Nothing in these terms limits rights that the law gives you and that cannot be limited.',
  ],
  ['heading', '3. Your liability'],
  [
    'body',
    'If you break these terms or the law and others make claims against us because of it, you bear the reasonable costs that arise from this.',
  ],

  ['heading', 'IX. Our rights in the platform'],
  [
    'body',
    'The app, its design, its texts and the name Zendaro belong to us or to those who have licensed them to us. You may use them to play, not for business of your own, unless we agree in writing.',
  ],

  ['heading', 'X. Ending the agreement'],
  [
    'body',
    `1. You can stop using Zendaro at any time. Write to ${company.email} if you want your account to be deleted. Please settle open payments first and use up your coins: they end with the account.`,
  ],
  [
    'body',
    '2. If you break these terms, we may warn you, limit your account or close it. In serious cases we may do so at once. We tell you the reason, unless the law forbids it, and refund bookings that you can no longer use, less what you owe.',
  ],

  ['heading', 'XI. Changes of these terms'],
  [
    'body',
    'We may change these terms, for example when the law or our services change. We tell you about important changes in the app before they apply. If you go on using Zendaro after that, the new terms apply to you.',
  ],

  ['heading', 'XII. Governing law'],
  [
    'body',
    'The laws of India govern these terms. Please write to us first if there is a dispute: most can be settled that way. If not, the courts at our registered office decide, unless the law gives you the right to go to another court.',
  ],

  ['heading', 'XIII. Questions and complaints'],
  [
    'body',
    `Write to ${company.email} with any question or complaint about the platform, its content or another player. We confirm that your message has arrived and answer as soon as we have looked into it.`,
  ],
];
