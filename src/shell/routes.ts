import type { ComponentType } from 'react';
import type { RouteName } from '@/domain/routes';
import type { SignupScreen } from '@/domain/signup';
import WelcomeScreen from '@/features/onboarding/WelcomeScreen';
import { lazy } from '@/ui/lazy';

type Screens = Partial<Record<RouteName, ComponentType>>;

/** The screens above the tabs, by route name. Each loads when it is first opened. */
export const appStackScreens = {
  // Venues
  Details: lazy(() => import('@/features/venues/ExploreScreen')),
  SeeMore: lazy(() => import('@/features/venues/SeeMore')),
  Search: lazy(() => import('@/features/venues/Search')),

  // Venue page
  ShowmoreRules: lazy(() => import('@/features/venuePage/ShowmoreRules')),
  VenueScreen: lazy(() => import('@/features/venuePage/VenueScreen')),
  WriteReview: lazy(() => import('@/features/venuePage/WriteReview')),
  ReviewSuccess: lazy(() => import('@/features/venuePage/ReviewSuccess')),
  ReviewsPage: lazy(() => import('@/features/venuePage/ReviewsPage')),
  VenueImage: lazy(() => import('@/features/venuePage/VenueImage')),
  VenueImagePreview: lazy(() => import('@/features/venuePage/VenueImagePreview')),

  // Booking
  Bookings: lazy(() => import('@/features/booking/Bookings')),
  Confirm: lazy(() => import('@/features/booking/Confirm')),
  SplitPaymentScreen: lazy(() => import('@/features/booking/SplitPaymentScreen')),
  Coupon: lazy(() => import('@/features/booking/CouponScreen')),
  RazorPayCart: lazy(() => import('@/features/booking/RazorPayCart')),

  // Payments
  PaymentSucess: lazy(() => import('@/features/payments/PaymentSucess')),
  Payment: lazy(() => import('@/features/payments/PaymentScreen')),
  AddUPI: lazy(() => import('@/features/payments/UPIScreen')),
  AddCard: lazy(() => import('@/features/payments/AddCard')),
  NetBanking: lazy(() => import('@/features/payments/NetBankingScreen')),

  // A game's page
  GameInfoScreen: lazy(() => import('@/features/gamePage/GameInfoScreen')),

  // Games feed
  Shoutouts: lazy(() => import('@/features/feed/Shoutouts')),
  GameDrop: lazy(() => import('@/features/feed/GameDrop')),
  LumoGames: lazy(() => import('@/features/feed/GamesByDay')),
  LumoInviteS: lazy(() => import('@/features/feed/GamesByDay')),
  SeeAllGames: lazy(() => import('@/features/feed/GamesByDay')),
  MVPScreen: lazy(() => import('@/features/feed/MVPScreen')),

  // Places
  Location: lazy(() => import('@/features/places/LocationSearchScreen')),
  LocationOutOfBounds: lazy(() => import('@/features/places/LocationOutOfBoundsScreen')),
  OldLocation: lazy(() => import('@/features/places/OldLocationSearchScreen')),

  // Joining
  RazorPayJoinGame: lazy(() => import('@/features/joining/RazorPayJoinGame')),
  JoinRequest: lazy(() => import('@/features/joining/JoinRequest')),
  GameDetails: lazy(() => import('@/features/joining/GameDetails')),
  GamePayJoinCart: lazy(() => import('@/features/joining/GamePayJoinCart')),
  YourGames: lazy(() => import('@/features/joining/YourGames')),
  OnWaitList: lazy(() => import('@/features/joining/OnWaitList')),
  SentInvites: lazy(() => import('@/features/joining/SentInvites')),
  PastBookings: lazy(() => import('@/features/joining/PastBookings')),

  // Hosting
  CustomiseScreen: lazy(() => import('@/features/hosting/CustomiseScreen')),
  ShareNew: lazy(() => import('@/features/hosting/ShareNew')),
  ShareSearchScreenNew: lazy(() => import('@/features/hosting/ShareSearchScreenNew')),
  BlockSpots: lazy(() => import('@/features/hosting/BlockSpots')),
  GuestUser: lazy(() => import('@/features/hosting/GuestUser')),
  SkillLevel: lazy(() => import('@/features/hosting/SkillLevel')),
  HostingScreen: lazy(() => import('@/features/hosting/HostingScreen')),
  SportWiseHosting: lazy(() => import('@/features/hosting/SportWiseHosting')),
  DateTimeScreen: lazy(() => import('@/features/hosting/DateTimeScreen')),
  GameSuccess: lazy(() => import('@/features/hosting/GameSuccess')),
  HostLoading: lazy(() => import('@/features/hosting/HostLoading')),
  GameHosted: lazy(() => import('@/features/hosting/GameHosted')),
  AddExpense: lazy(() => import('@/features/hosting/AddExpense')),

  // Chat
  IndividualChat: lazy(() => import('@/features/chat/IndividualChat')),
  NewMessages: lazy(() => import('@/features/chat/NewMessages')),
  ChannelSearch: lazy(() => import('@/features/chat/ChannelSearch')),

  // Split bills
  OldInitiatePayment: lazy(() => import('@/features/splitBills/OldInitiatePayment')),
  RazorPaySplitCart: lazy(() => import('@/features/splitBills/RazorPaySplitCart')),
  SplitupCart: lazy(() => import('@/features/splitBills/SplitupCart')),
  NewSplitupCart: lazy(() => import('@/features/splitBills/SplitupCart')),
  AddPlayer: lazy(() => import('@/features/splitBills/AddPlayer')),
  NewAddPlayer: lazy(() => import('@/features/splitBills/AddPlayer')),
  PlayerNoShow: lazy(() => import('@/features/splitBills/PlayerNoShow')),
  InitiatePayment: lazy(() => import('@/features/splitBills/InitiatePayment')),
  SplitRefund: lazy(() => import('@/features/splitBills/SplitRefund')),
  SplitSuccess: lazy(() => import('@/features/splitBills/SplitSuccess')),

  // Game wallet
  Transactions: lazy(() => import('@/features/gameWallet/Transactions')),
  PendingPayments: lazy(() => import('@/features/gameWallet/PendingPayments')),

  // Receipts
  OldReceipt: lazy(() => import('@/features/receipts/OldReceipt')),
  OldUserViewReceipt: lazy(() => import('@/features/receipts/OldReceipt')),
  Receipt: lazy(() => import('@/features/receipts/Receipt')),
  UserViewReceipt: lazy(() => import('@/features/receipts/Receipt')),

  // Refunds
  RefundPolicy: lazy(() => import('@/features/refunds/RefundPolicy')),
  LeavePolicy: lazy(() => import('@/features/refunds/LeavePolicy')),
  NewTrackRefund: lazy(() => import('@/features/refunds/NewTrackRefund')),
  RefundDetailsScreen: lazy(() => import('@/features/refunds/RefundDetailsScreen')),
  ReceiptRefund: lazy(() => import('@/features/refunds/RefundDetailsScreen')),
  PickCreditMethod: lazy(() => import('@/features/refunds/PickCreditMethod')),
  AddRefundUpi: lazy(() => import('@/features/refunds/AddRefundUpi')),
  old_Refund: lazy(() => import('@/features/refunds/OldRefund')),
  Refund: lazy(() => import('@/features/refunds/Refund')),

  // After the game
  PlayerRating: lazy(() => import('@/features/afterGame/PlayerRating')),
  SportStats: lazy(() => import('@/features/afterGame/SportStats')),
  VeskCoin: lazy(() => import('@/features/afterGame/VeskCoin')),
  VeskCoinHistory: lazy(() => import('@/features/afterGame/VeskCoinHistory')),
  MvpResults: lazy(() => import('@/features/afterGame/MvpStandings')),
  RewardsKnowmore: lazy(() => import('@/features/afterGame/RewardsKnowmore')),
  PickMvp: lazy(() => import('@/features/afterGame/PickMvp')),
  MvpStandings: lazy(() => import('@/features/afterGame/MvpStandings')),
  Rewards: lazy(() => import('@/features/afterGame/Rewards')),

  // Comments
  PostComments: lazy(() => import('@/features/comments/PostComments')),
  PostCommentThread: lazy(() => import('@/features/comments/PostCommentThread')),

  // Clubs
  ClubScreens: lazy(() => import('./ClubScreens')),
  ClubJoinScreens: lazy(() => import('./ClubScreens')),
  Invite: lazy(() => import('./ClubInvite')),
  DiscoverClubs: lazy(() => import('@/features/clubs/DiscoverClubs')),

  // Profiles
  ProfilePage: lazy(() => import('@/features/profiles/ProfilePage')),
  UserProfile: lazy(() => import('@/features/profiles/UserProfile')),
  CommonGames: lazy(() => import('@/features/profiles/CommonGames')),
  Follow_Following_Route: lazy(() => import('@/features/profiles/FollowLists')),
  UserImagePreview: lazy(() => import('@/features/profiles/UserImagePreview')),
  FindFriends: lazy(() => import('@/features/profiles/FindFriends')),
  AlterProfile: lazy(() => import('@/features/profiles/AlterProfile')),
  EditProfile: lazy(() => import('@/features/profiles/EditProfile')),
  EmailOTP: lazy(() => import('@/features/profiles/EmailOTP')),

  // Settings
  Settings: lazy(() => import('@/features/settings/Settings')),
  Account: lazy(() => import('@/features/settings/Account')),
  Privacy: lazy(() => import('@/features/settings/Privacy')),
  EmailUpdation: lazy(() => import('@/features/settings/EmailUpdation')),
  PreferredSports: lazy(() => import('@/features/settings/PreferredSports')),
  TermsandPrivacy: lazy(() => import('@/features/settings/TermsandPrivacy')),
  PrivacyPolicy: lazy(() => import('@/features/settings/PrivacyPolicy')),
  Support: lazy(() => import('@/features/settings/Support')),
  SupportDetail: lazy(() => import('@/features/settings/SupportDetail')),
  SupportConversationList: lazy(() => import('@/features/settings/SupportConversationList')),

  // Nothing in the app leads here yet
  HostingPaymentMethod: lazy(() => import('@/features/gameWallet/HostingPaymentMethod')),
  HostingBankScreen: lazy(() => import('@/features/gameWallet/HostingBankScreen')),
  HostingUPIScreen: lazy(() => import('@/features/gameWallet/HostingUPIScreen')),
  PlayermightKnow: lazy(() => import('@/features/profiles/PlayermightKnow')),
  WalletMobile: lazy(() => import('@/features/payments/WalletMobile')),
  WalletOTP: lazy(() => import('@/features/payments/WalletOTP')),
  InitiatePlayer: lazy(() => import('@/features/splitBills/InitiatePlayer')),
  Share: lazy(() => import('@/features/hosting/ShareNew')),
  WalletScreen: lazy(() => import('@/features/payments/WalletScreen')),
  AddUPITimer: lazy(() => import('@/features/payments/AddUPITimer')),
  VenueList: lazy(() => import('@/features/venues/SportVenues')),
  SportList: lazy(() => import('@/features/venues/SportVenues')),
  OtherVenue: lazy(() => import('@/features/venuePage/OtherVenue')),
  PaylaterOTP: lazy(() => import('@/features/payments/PaylaterOTP')),
  Paylater: lazy(() => import('@/features/payments/Paylater')),
  ShareSearch: lazy(() => import('@/features/hosting/ShareSearch')),
  MessageScreen: lazy(() => import('@/features/chat/MessageScreen')),
  ChatScreen: lazy(() => import('@/features/chat/ChatScreen')),
  ExpenseList: lazy(() => import('@/features/gameWallet/ExpenseList')),
  RefundCreditMethod: lazy(() => import('@/features/refunds/RefundCreditMethod')),
  RefundDetailList: lazy(() => import('@/features/refunds/RefundDetailsScreen')),
  RefundStatus: lazy(() => import('@/features/refunds/RefundStatus')),
  RewardScreen: lazy(() => import('@/features/afterGame/RewardScreen')),
  InviteMembers: lazy(() => import('@/features/clubs/InviteMembers')),
  DiscoverPlayers: lazy(() => import('@/features/profiles/DiscoverPlayers')),
  ClubsToJoin: lazy(() => import('@/features/clubs/ClubsToJoin')),
  EditEmail: lazy(() => import('@/features/profiles/EditEmail')),
  Follow_Following: lazy(() => import('@/features/profiles/OwnFollows')),
  Notifications: lazy(() => import('@/features/settings/Notifications')),
  Requests: lazy(() => import('@/features/settings/Requests')),
  Termsuser: lazy(() => import('@/features/settings/TermsandPrivacy')),
} satisfies Screens;

/** The sign-in stack, with the few screens that a link may open before signing in, and what those show. */
export const authNavigator = {
  WelcomeScreen,
  MobileNumber: lazy(() => import('@/features/onboarding/MobileNumber')),
  MobileOtp: lazy(() => import('@/features/onboarding/MobileOtp')),
  NameScreen: lazy(() => import('@/features/onboarding/NameScreen')),
  UserName: lazy(() => import('@/features/onboarding/UserName')),
  EmailScreen: lazy(() => import('@/features/onboarding/EmailScreen')),
  ProfilePhoto: lazy(() => import('@/features/onboarding/ProfilePhoto')),
  SportsInterst: lazy(() => import('@/features/onboarding/SportsInterst')),
  NotificationPermission: lazy(() => import('@/features/onboarding/NotificationPermission')),
  LocationPermission: lazy(() => import('@/features/onboarding/LocationPermission')),
  // Nothing in the app leads to these two yet
  SearchContacts: lazy(() => import('@/features/onboarding/SearchContacts')),
  SearchContactsResult: lazy(() => import('@/features/onboarding/SearchContactsResult')),
  // What a link may open
  TermsandPrivacy: appStackScreens.TermsandPrivacy,
  PrivacyPolicy: appStackScreens.PrivacyPolicy,
  GameDetails: appStackScreens.GameDetails,
  VenueScreen: appStackScreens.VenueScreen,
  ShowmoreRules: appStackScreens.ShowmoreRules,
  ReviewsPage: appStackScreens.ReviewsPage,
  VenueImage: appStackScreens.VenueImage,
  VenueImagePreview: appStackScreens.VenueImagePreview,
  GameInfoScreen: appStackScreens.GameInfoScreen,
} satisfies Screens & Record<Exclude<SignupScreen, 'Home'>, ComponentType>;

/** The tabs, in the order of the bar. */
export const bottomTabList = [
  {
    name: 'Home',
    title: 'Home',
    icon: 'home',
    component: lazy(() => import('@/features/home/HomeScreen')),
  },
  {
    name: 'Lumo',
    title: 'Games',
    icon: 'games',
    component: lazy(() => import('@/features/feed/GamesTabScreen')),
  },
  {
    name: 'Details',
    title: 'Venues',
    icon: 'venues',
    component: lazy(() => import('@/features/venues/ExploreScreen')),
  },
  {
    name: 'Chat',
    title: 'Messages',
    icon: 'messages',
    component: lazy(() => import('@/features/chat/MessageScreen')),
  },
  { name: 'Alert', title: 'Alerts', icon: 'alerts', component: lazy(() => import('./AlertScreens')) },
] as const;
