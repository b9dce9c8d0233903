/** The service for deferred links is part of the phone's app only when it has its key. */
const withoutKey = { platforms: { android: null, ios: null } };

module.exports = {
  dependencies: process.env.LUMACOR_BRANCH_KEY ? {} : { 'react-native-branch': withoutKey },
};
