import { settings } from '@/domain/settings';
import { capitalizeFirstLetter } from '@/domain/text';
import type { Block } from './block';

const { company, websiteHosts } = settings;

export const privacy: Block[] = [
  [
    'body',
    `Zendaro is run by ${company.name} (“we”, “us”), with its registered office in ${company.address}. We know that you trust us with personal information. This policy tells which information we collect, why, and what you can decide about it.`,
  ],
  [
    'body',
    `It applies to the Zendaro app and the website ${websiteHosts[0]}. By using them you agree to it. If you do not agree, please do not use them.`,
  ],

  ['heading', 'I. Definitions'],
  ['body', 'a. “Platform” means the Zendaro app and website, with everything that they offer.'],
  ['body', 'b. “You” means every person who uses the platform, with or without an account.'],
  [
    'body',
    'c. “Personal information” means any information about a person who can be identified by it, alone or together with other information.',
  ],
  [
    'flush',
    'Information that has been put together or changed so that it no longer points to a person is not personal information.',
  ],
  ['body', 'd. “Sensitive information” is personal information that needs special care. It includes:'],
  ['item', 'i. passwords and one-time codes;'],
  ['item', 'ii. bank accounts, cards, UPI IDs and other ways of payment;'],
  ['item', 'iii. physical and mental health;'],
  ['item', 'iv. medical records and history;'],
  ['item', 'v. sexual orientation;'],
  ['item', 'vi. fingerprints, faces and other biometric data;'],
  ['item', 'vii. details of these kinds that you give in order to get a service;'],
  ['item', 'viii. details of these kinds that we receive from others under a contract.'],
  [
    'flush',
    'e. “Partners” means the businesses that we work with, such as venues, payment services and hosting providers.',
  ],

  ['heading', 'II. What we collect'],
  ['body', 'a) Information that you give us'],
  ['body', 'i. Your mobile number, with which you sign in, and your e-mail address.'],
  [
    'body',
    'ii. Your profile: name, user name, photo, the sports that you like and what you write about yourself.',
  ],
  [
    'body',
    'iii. What you do with others: games, clubs, messages, comments, reviews, votes and the players whom you follow.',
  ],
  ['body', 'iv. What you write to our support.'],
  ['subheading', 'b) Information from your phone, if you allow it'],
  [
    'body',
    'i. The phone asks you before the app can use any of these. You can say no and still use Zendaro.',
  ],
  ['item', 'a. Location: it shows venues and games near you.'],
  ['item', 'b. Without it, you choose your area yourself.'],
  ['flush', 'The app reads your location only while you use it.'],
  ['item', 'a. Contacts: their numbers find the friends who already play on Zendaro.'],
  ['item', 'b. Photos: you choose the one picture that becomes your profile photo.'],
  ['flush', 'We do not send messages to your contacts.'],
  ['body', 'ii. You can take back each permission at any time in the settings of your phone.'],
  ['subheading', 'c) Information about payments'],
  ['body', 'When you pay or receive money through the platform, we keep:'],
  ['item', 'i. what was paid, when and for which booking or game;'],
  ['item', 'ii. the method used and whether the payment succeeded;'],
  ['item', 'iii. the UPI ID or bank account to which we send refunds and payouts;'],
  ['item', 'iv. your balance of Vesk Coins and how it came about.'],
  [
    'body',
    'Card numbers, PINs and passwords go straight to the payment partner. We never see or store them.',
  ],
  ['body', 'Tax and accounting laws oblige us to keep records of payments for some years.'],
  ['subheading', 'd) Information that arises by itself'],
  [
    'body',
    'When you use the platform, we learn the kind of device, its system and app version, an identifier of the installation, the network address, which screens were opened and which errors occurred.',
  ],

  ['heading', 'III. What we use it for'],
  ['subheading', 'a) To run the platform'],
  ['body', 'We use personal information only where we need it, which is:'],
  ['body', 'i. to open your account and to keep it safe;'],
  ['body', 'ii. to book courts and to tell the venue who is coming;'],
  ['body', 'iii. to let you host, find and join games;'],
  ['body', 'iv. to handle payments, shared bills, refunds and rewards;'],
  ['body', 'v. to show you venues, games and players that suit you;'],
  ['body', 'vi. to deliver messages, alerts and reminders;'],
  ['body', 'vii. to help you when you write to us;'],
  ['body', 'viii. to find errors and to learn what we can do better;'],
  ['body', 'ix. to prevent fraud and abuse and to do what the law demands.'],
  ['subheading', 'b) To tell you about news and offers'],
  [
    'body',
    'We may tell you about new features, venues and offers. You can turn notifications off in the settings of your phone. Whatever concerns your own bookings and games still stands in the app.',
  ],

  ['heading', 'IV. Whom we share it with'],
  ['subheading', 'a) Other players'],
  [
    'body',
    'Others see your name, user name, photo, sports, ratings and public games. If you make your account private, only people whom you approve can follow you. Your mobile number and e-mail address are never part of your profile.',
  ],
  ['subheading', 'b) Venues'],
  [
    'body',
    'A venue gets the name and number of the person who has booked, so that it can expect and reach them.',
  ],
  ['subheading', 'c) Partners who work for us'],
  [
    'body',
    'Payment services, hosting providers, message services and analytics services get what they need for their task. They must protect it and may not use it for anything else.',
  ],
  ['subheading', 'd) Authorities and successors'],
  [
    'body',
    'We give information to courts and authorities where the law obliges us to. If our business passes to another company, your information passes with it, and this policy continues to protect it. We do not sell personal information.',
  ],

  ['heading', 'V. How we protect it'],
  [
    'body',
    'Information travels encrypted and is stored on protected servers, to which only people who need it for their work have access. No system is perfectly safe. If something happens that puts your information at risk, we tell you and the authorities as the law requires. Please help by keeping your phone locked and your codes to yourself.',
  ],

  ['heading', 'VI. How long we keep it'],
  ['body', 'a. We keep your information for as long as you have an account.'],
  [
    'body',
    'b. When your account is deleted, we delete your information too, except for what the law obliges us to keep or what we need to settle an open dispute or payment.',
  ],

  ['heading', 'VII. Your rights'],
  [
    'body',
    'You can see and change most of your information in the app. You can also ask us for a copy of it, have it corrected or deleted, take back your consent, and name a person who may exercise these rights for you if you no longer can. We may ask you to prove who you are first.',
  ],

  ['heading', 'VIII. Children'],
  [
    'body',
    'Players under 18 may use Zendaro only with the consent of a parent or guardian. If we learn that a child uses it without this consent, we delete the account. Parents can write to us at any time.',
  ],

  ['heading', 'IX. Changes of this policy'],
  [
    'body',
    'We may change this policy when our services or the law change. The current one is always in the app. We tell you about important changes before they apply.',
  ],

  ['heading', 'X. Contact'],
  [
    'body',
    `If you have a question or a complaint about your personal information, write to our grievance officer at ${company.email}, or by post to:`,
  ],
  ['addressee', capitalizeFirstLetter(company.name)],
  ['body', company.address],
];
