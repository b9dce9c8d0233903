import { supportContact } from '../addresses';

export const generalTexts = {
  tabbar: {
    market: 'Service',
    shequ: 'Community',
    wode: 'Me',
    create: 'Create',
    Home: 'Home',
    Wallet: 'Wallet',
    Swap: 'Swap',
    Explorer: 'Explorer',
    Nfts: 'NFT',
    Transactions: 'Transactions',
    Mint: 'Mint',
    GameFi: 'GameFi',
    Dapp: 'Dapp',
    Settings: 'Settings',
    zhiliao: 'Treatment',
  },

  Lumacor: { tip: { click_frequently: 'click too frequently', warning: 'warning' } },

  lang0801: {
    shouhou_title: 'customer support',
    shouhou_content: supportContact,
    node_settings: 'Node Setting',
    node_recommand: 'Recommended nodes (click to retest)',
    nodes_failed: 'error to load nodes from server !',
    invitation_link: 'Invitation Link',
    image_saved: 'Image saved successfully',
    image_not_saved: 'Failed to download and save image:',
    photos_denied: 'Error saving image:Error: No permission to save image.',
    storage_denied: 'Storage permission denied',
    storage_title: 'Storage Permission',
    storage_reason: 'App needs access to your storage to save photos.',
    ask_later: 'Ask Me Later',
    shared: 'Share success',
    not_shared: 'Failed to share',
    download: 'Download',
    share: 'Share',
  },

  navigation: {
    back: 'Back',
    close: 'Close',
    cancel: 'Cancel',
    ok: 'OK',
    info: 'Info',
  },

  action_view: { cancel: 'Cancel', confirm: 'Confirm' },

  date: {
    pattern: '{{month}} {{day}} {{connector}} {{hour12}}:{{minutes}} {{amOrPm}}',
    connector: 'at',
    months: {
      0: 'Jan',
      1: 'Feb',
      2: 'Mar',
      3: 'Apr',
      4: 'May',
      5: 'Jun',
      6: 'Jul',
      7: 'Aug',
      8: 'Sept',
      9: 'Oct',
      10: 'Nov',
      11: 'Dec',
    },
  },

  unit: {
    eth: 'ETH',
    divisor: '/',
    token_id: '#',
    point: '.',
    week: 'week',
    day: 'day',
    hour: 'hr',
    minute: 'min',
    second: 'sec',
    empty_data: '0x',
    sai: 'SAI',
    dai: 'DAI',
    negative: '-',
    colon: ':',
  },

  select: { cancel: 'Cancel', done: 'Done' },

  networks: {
    title: 'Networks',
    other_networks: 'Other Networks',
    close: 'Close',
    status_ok: 'All systems operational',
    status_not_ok: 'The network is having some issues',
  },

  qr_scanner: {
    allow_camera_dialog_title: 'Allow camera access',
    allow_camera_dialog_message: 'We need your permission to scan QR codes',
    scanning: 'scanning...',
    ok: 'Ok',
    cancel: 'Cancel',
    error: 'Error',
    attempting_to_scan_with_wallet_locked:
      "Looks like you're trying to scan a QR code, you need to unlock your wallet to be able to use it.",
    attempting_sync_from_wallet_error:
      "Looks like you're trying to sync with the extension. To do so, erase your current wallet or reinstall the app, then choose to sync.",
    not_allowed_error_title: 'Enable camera access',
    not_allowed_error_desc:
      'Camera access needed to scan a QR code associated with an account address or a contract address',
    invalid_qr_code_title: 'Invalid QR Code',
    invalid_qr_code_message: 'The QR code that you are trying to scan it is not valid.',
  },

  webview_error: {
    title: 'Ooops! something went wrong...',
    message: "We couldn't load that page.",
    reason: 'Reason',
    too_much: 'It sent more than the app can take, and was stopped.',
    return_home: 'Return to Home Page',
  },

  offline_mode: {
    title: "You're offline",
    text: 'Unable to connect to the blockchain host.',
    try_again: 'Try again',
    learn_more: 'Learn more',
  },

  media_player: { loading: 'Loading...', not_found: 'Media not found' },

  download_files: {
    error: 'Failed to download attachment.',
    unknownError: 'Unknown error occurred',
    message: 'The file could not be saved. Please try again.',
  },

  other_tab: {
    title: 'Lumacor is open in another tab',
    explanation:
      'Only one tab at a time can use your wallet. If you go on here, the other tab closes the app.',
    take_over: 'Use it here',
  },

  error_screen: {
    title: 'An error occured',
    subtitle: "Your information can't be shown. Don’t worry, your wallet and funds are safe.",
    try_again_button: 'Try again',
    submit_ticket_1: 'Please report this issue so we can fix it:',
    submit_ticket_2: 'Take a screenshot of this screen.',
    submit_ticket_3: 'Copy',
    submit_ticket_4: 'the error message to clipboard.',
    submit_ticket_5: 'Submit a ticket',
    submit_ticket_6: 'here.',
    submit_ticket_7: 'Please include the error message and the screenshot.',
    save_seedphrase_1: 'If this error persists,',
    save_seedphrase_2: 'save your Secret Recovery Phrase',
    save_seedphrase_3:
      '& re-install the app. Note: you can NOT restore your wallet without your Secret Recovery Phrase.',
    copied_clipboard: 'Copied to clipboard',
    ok: 'OK',
  },

  whats_new: {
    title: "See what's new",
    feature_security_settings_title: 'Improved security settings',
    feature_security_settings_text:
      'You can now change your Lumacor app password & review how to backup your wallet Secret Recovery Phrase from Settings > Security & Privacy.',
    feature_security_settings_button: 'View in Settings',
  },

  review_prompt: {
    high_fees: 'Why are fees so high?',
    missing_tokens: "I'm missing tokens...",
    swap_issues: "I'm unable to swap...",
    mobile_sentiment: 'How do you feel about Lumacor mobile?',
    sentiment_good_face: '😀',
    sentiment_bad_face: '☹️',
    sentiment_good: 'Love it!',
    sentiment_bad: 'Not great...',
    help_title: 'Oh no! Can we help?',
    help_description_1: "We're here to help! Check out the FAQs below or ",
    help_description_2: 'contact support',
    help_description_3: ' for help!',
  },

  notifications: {
    pending_title: 'Transaction submitted',
    pending_deposit_title: 'Deposit in progress!',
    pending_withdrawal_title: 'Withdrawal in progress!',
    cancelled_title: 'Transaction cancelled!',
    success_title: 'Transaction #{{nonce}} Complete!',
    speedup_title: 'Speeding up #{{nonce}}!',
    success_deposit_title: 'Deposit Complete!',
    success_withdrawal_title: 'Withdrawal Complete!',
    error_title: 'Oops, something went wrong :/',
    received_title: 'You received {{amount}} {{assetType}}',
    received_payment_title: 'Instant payment received',
    pending_message: 'Waiting for confirmation',
    pending_deposit_message: 'Waiting for deposit to complete',
    pending_withdrawal_message: 'Waiting for withdrawal to complete',
    error_message: 'Tap to view this transaction',
    success_message: 'Tap to view this transaction',
    speedup_message: 'Trying to speed up the transaction',
    success_deposit_message: 'Your funds are ready to use',
    success_withdrawal_message: 'Your funds have been moved to your wallet',
    cancelled_message: 'Tap to view this transaction',
    received_message: 'Tap to view this transaction',
    received_payment_message: 'You received {{amount}} DAI',
    wc_connected_title: 'Connected to {{title}}',
    wc_signed_title: 'Signed',
    wc_sent_tx_title: 'Sent transaction',
    wc_connected_rejected_title: "You've rejected the connect request",
    wc_signed_rejected_title: "You've rejected the sign request",
    wc_sent_tx_rejected_title: "You've rejected the transaction request",
    wc_description: 'Please check the application',
    prompt_title: 'Enable Push Notifications',
    prompt_desc:
      "Enable notifications so Lumacor can let you know when you've received ETH or when your transactions have been confirmed.",
    prompt_ok: 'Yes',
    prompt_cancel: 'No, thanks',
  },
};
