import { supportMail } from '../addresses';

export const onboardingTexts = {
  onboarding: {
    optin_back_title: 'Heads up!',
    optin_back_desc:
      'Please agree or disagree to the usage of data analytics.  You can also update this option in settings.',
    warning_title: 'Warning',
    warning_text_1: 'Your current wallet and accounts will be',
    warning_text_2: 'removed',
    warning_text_3: 'if you proceed.',
    warning_text_4: `They come back ONLY with the wallet’s Secret Recovery Phrase and the password of its account, and imported accounts only with their own private keys. Lumacor can restore none of these (support: ${supportMail}).`,
    warning_proceed: 'Remove wallet & proceed',
    warning_cancel: 'Cancel',
    scan_title: 'Steps to sync with Lumacor extension',
    scan: 'Scan',
    scan_step_1: 'Open the extension on desktop',
    scan_step_2: 'Go to Settings > Advanced',
    scan_step_3: 'Click on “Sync with Mobile”',
    scan_step_4: 'Scan the QR code to start syncing',
    success: 'Done!',
    your_wallet: 'Your wallet has been removed from this device',
    delete_current: 'Delete your current wallet',
    title: 'Wallet setup',
    sync_desc: 'If you already have a Lumacor extension wallet, sync your accounts to use them here.',
    create_desc: 'Create your wallet and start exploring web3.',
    import: 'Import an existing wallet or create a new one',
    import_wallet_button: 'Import using Secret Recovery Phrase',
    new_to_crypto: 'New to crypto?',
    start_exploring_now: 'Start exploring now',
    unlock: 'Unlock',
    new_to_tavrin: 'New to Lumacor?',
    already_have_wallet: 'Already have a wallet?',
    step1: 'Create password',
    step2: 'Secure wallet',
    step3: 'Confirm Secret Recovery Phrase',
    already_have: 'I already have a wallet',
    sync_existing: 'Sync my wallet from the extension',
  },

  onboarding_carousel: {
    title1: 'Welcome to Lumacor',
    title2: 'Manage your digital assets',
    title3: 'Explore web3 with one wallet',
    subtitle1: 'Lumacor is a secure wallet that opens the world of web3 to everyone.',
    subtitle2: 'Store, spend and send digital assets like tokens, ethereum, unique collectibles.',
    subtitle3: 'Login with Lumacor and make transactions to invest, earn, play games, sell and more!',
    get_started: 'Get started',
  },

  onboarding_wizard: {
    skip_tutorial: 'Skip Tutorial',
    coachmark: {
      action_back: 'No, Thanks',
      action_next: 'Take the tour',
      progress_back: 'Back',
      progress_next: 'Got it!',
    },
    step1: {
      title: 'Welcome to your new wallet!',
      content1: 'To use the blockchain, you need a wallet! Some actions cost Ether (ETH).',
      content2: "We'll show you how to buy ETH, or you can request some from a friend.",
    },
    step2: {
      title: 'Your Accounts',
      content1: 'This is your first account, total value, and its unique public address (0x...).',
      content2: 'You can create multiple accounts within this wallet by tapping on the profile icon.',
    },
    step3: {
      title: 'Edit Account Name',
      content1: 'Why not give your account a memorable and distinct name?',
      content2: 'Long tap',
      content3: 'now to edit account name.',
    },
    step4: {
      title: 'Main Navigation',
      content1: 'Tap here',
      content2: 'to access your Wallet, Browser, and Transaction activity.',
      content3: 'You can take more actions with your accounts & access Lumacor settings.',
    },
    step5: { title: 'Explore the Browser', content1: 'You can explore web3 using the browser' },
    step6: { title: 'Search', content: 'Search for sites, or type a URL if you know where you’re headed.' },
  },

  create_wallet: { title: 'Creating your wallet...', subtitle: 'This should only take a moment' },

  import_wallet: {
    title: 'Already a Lumacor user?',
    sub_title: 'Sync with the extension or import your wallet',
    sync_help: 'Sync your wallet with the extension',
    sync_help_step_one: '1. Open the extension',
    sync_help_step_two: '2. Go to Settings > Advanced',
    sync_help_step_three: '3. Click on “Sync with Mobile”',
    sync_help_step_four: '4. Scan the QR Code to start syncing',
    sync_from_browser_extension_button: 'Sync with the Lumacor extension',
    or: 'or',
    import_from_seed_button: 'Import using Secret Recovery Phrase',
  },

  import_from_seed: {
    title: 'Import from seed',
    explanation: 'Your wallet comes back with its Secret Recovery Phrase. Choose a new password for it here.',
    seed_phrase_placeholder: 'Enter your Secret Recovery Phrase',
    new_password: 'New password',
    confirm_password: 'Confirm password',
    import_button: 'IMPORT',
    password_length_error: 'The password needs to be at least 8 characters long',
    password_dont_match: "Passwords don't match",
    seed_phrase_requirements: 'Secret Recovery Phrases contain 12, 15, 18, 21, or 24 words',
    invalid_seed_phrase: 'Invalid Secret Recovery Phrase',
    error: 'Error',
    invalid_qr_code_title: 'Invalid QR Code',
    invalid_qr_code_message: "This QR code doesn't represent a valid Secret Recovery Phrase",
    cancel_button: 'Cancel',
  },

  sync_with_extension: {
    please_wait: 'Please wait while we sync your data...',
    error_title: "We're sorry!",
    error_message: 'Something went wrong... Please try again',
    warning_ok_button: 'YES',
    warning_cancel_button: 'NO',
    invalid_qr_code: 'Invalid QR Code',
    invalid_qr_code_desc:
      'This code doesn\'t belong to the extension. Please open "Sync with Mobile" in the extension and scan the code that it shows.',
    outdated_qr_code: 'Expired QR Code',
    outdated_qr_code_desc: 'This seems to be an expired QR code!  Please try scanning a new one',
    something_wrong: 'Ooops! Something went wrong...',
    something_wrong_desc:
      'We are having issues while trying to sync your wallet. Please try again later or import your wallet using your Secret Recovery Phrase',
    allow_biometrics_title: 'Do you want to enable {{biometrics}}?',
    allow_biometrics_desc: 'You can use {{biometrics}} to authenticate on Lumacor',
    biometrics: 'biometrics',
    title: 'SYNC FROM EXTENSION',
    short_title: 'Sync',
    label: 'Open the extension, choose "Sync with Mobile" and scan the code that it shows.',
    button_continue: 'CONTINUE',
    warning_title: 'Warning!',
    warning_message:
      'This will override all your current accounts and transaction activity in your mobile phone. Are you sure?',
  },

  sync_with_extension_success: {
    title: 'Wallet imported',
    sync_complete_1:
      'Just remember, Lumacor cannot recover your Secret Recovery Phrase should you lose it. You can find the Secret Recovery Phrase in',
    sync_complete_2: 'Settings > Security & Privacy',
    button_continue: 'Done',
    password_tip: 'The password to unlock your mobile wallet is the same one you set for the extension.',
    learn_more: 'Learn more.',
  },

  terms_and_conditions: {
    title: 'Terms and Conditions',
    description: 'By proceeding, you agree to these ',
    terms: 'Terms and Conditions',
  },

  privacy_policy: {
    title: 'Privacy Policy',
    description:
      'This data is aggregated and therefore anonymous for the purposes of the EU General Data Protection Regulation. Read more in our Privacy Policy',
    here: 'here',
    agree: 'I Agree',
    decline: 'No Thanks',
    description_title: 'Help us improve Lumacor',
    description_content_1:
      'We would like to gather basic usage data to understand how Lumacor is used and to improve it.',
    description_content_2: 'Lumacor will...',
    action_description_1: 'Always allow you to opt-out via Settings',
    action_description_2: 'Send anonymized click & pageview events',
    action_description_3: 'Send country, region, city data (not specific location)',
    action_description_4:
      'Never collect keys, addresses, transactions, balances, hashes, or any personal information',
    action_description_5: 'Never collect your IP address',
    action_description_6: 'Never sell data for profit. Ever!',
  },
};
