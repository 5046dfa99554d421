/** What the assistant can do. The texts of each have its value in their keys. */
export enum PermissionFeatureKeys {
  BUSINESS = 'business_information',
  TAKE_ME_TO = 'take_me_to',
  SEQUENCES = 'operational_sequences',
  KB = 'orvel_kb',
  PROCEDURES = 'client_kb',
  HOSPITALITY = 'hospitality_kb',
  REPORT_ISSUE = 'issues',
  FEEDBACK = 'feedback',
  IDEAS = 'ideas',
  SMART_ANALYSIS = 'smart_analysis',
}

/** The service calls them the same. */
export { PermissionFeatureKeys as PermissionFeatureKeysDTO };

export enum PermissionFeatureState {
  GRANTED = 'granted',
  COMING_SOON = 'coming_soon',
  UNGRANTED = 'ungranted',
}
