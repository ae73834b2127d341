export interface NotificationPreferences {
  /** A missing key is off. */
  notifications: Partial<Record<NotificationPreference, boolean>>;
}

export type NotificationPreference = 'follows' | 'shoutout' | 'comments' | 'emailReceipts' | 'smsReceipts';

export interface AppBuildDetails {
  /** The newest published build, not a version name. */
  version_number: number;
}

/** The documents that steer the running app from outside. */
export interface AppConfigDocuments {
  Version: VersionDocument;
  location: LocationFlowConfig;
  Flags: FeatureFlags;
  juspay: PaymentGatewayFlags;
  'Service Fee': ServiceFeeDocument;
}

/** The oldest version allowed, such as "4.10.0"; none when missing. */
export interface VersionDocument {
  Android?: string;
  iOS?: string;
}

/** How the player's location is found, not where it is. */
export interface LocationFlowConfig {
  /** Kilometres that replace the saved area. */
  distance: number;
  /** false: the older picker. */
  new_location_flow: boolean;
  auto_switch: boolean;
}

export interface FeatureFlags {
  game_wallet?: boolean;
  Blocked_spots?: boolean;
  Skill_filter?: boolean;
}

/** Each flow pays through the orchestrator when its flag is true, else through the gateway. */
export interface PaymentGatewayFlags {
  juspay_new?: boolean;
  book_slot_juspay_new?: boolean;
  pay_to_join_juspay_new?: boolean;
  split_payment_juspay_new?: boolean;
}

export interface ServiceFeeDocument {
  /** Percent. */
  joining_on_lumo_rate?: number;
}
