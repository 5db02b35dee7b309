/**
 * What the app and its services get to know of a user, and what for, in the words of Apple's privacy manifest. The
 * answers in App Store Connect and in the Play Console ("data safety") must agree with it.
 */
const COLLECTED_DATA = {
  Name: ['AppFunctionality', 'Analytics'],
  EmailAddress: ['AppFunctionality', 'Analytics', 'DeveloperAdvertising'],
  PhoneNumber: ['AppFunctionality', 'DeveloperAdvertising'],
  PhysicalAddress: ['AppFunctionality'],
  // Cards for the chauffeur and other services, and what users spend on their cars.
  PaymentInfo: ['AppFunctionality'],
  PurchaseHistory: ['AppFunctionality'],
  PreciseLocation: ['AppFunctionality'],
  // Of the user, the car and its damage.
  PhotosorVideos: ['AppFunctionality'],
  // Reviews, memos and requests to dealers.
  OtherUserContent: ['AppFunctionality'],
  CustomerSupport: ['AppFunctionality'],
  UserID: ['AppFunctionality', 'Analytics'],
  // The address for push messages, and the advertising id of users who have allowed tracking.
  DeviceID: ['AppFunctionality', 'Analytics', 'DeveloperAdvertising'],
  ProductInteraction: ['Analytics'],
  // Gender, birthday, job; the cars, their insurance and mileage.
  OtherDataTypes: ['AppFunctionality', 'Analytics'],
};
const DATA_FOR_TRACKING = ['DeviceID'];
/** Where react-native-adjust reports users who have allowed tracking. For all others, iOS blocks these addresses. */
const TRACKING_DOMAINS = ['consent.adjust.com'];

module.exports = (config) => {
  config.ios.privacyManifests = {
    NSPrivacyTracking: true,
    NSPrivacyTrackingDomains: TRACKING_DOMAINS,
    NSPrivacyCollectedDataTypes: Object.entries(COLLECTED_DATA).map(([type, purposes]) => ({
      NSPrivacyCollectedDataType: `NSPrivacyCollectedDataType${type}`,
      NSPrivacyCollectedDataTypeLinked: true,
      NSPrivacyCollectedDataTypeTracking: DATA_FOR_TRACKING.includes(type),
      NSPrivacyCollectedDataTypePurposes: purposes.map((purpose) => `NSPrivacyCollectedDataTypePurpose${purpose}`),
    })),
  };
  return config;
};
