import { documentationUrl } from '../addresses';

export const dappsTexts = {
  accountApproval: {
    action: 'Connect to this site?',
    connect: 'Connect',
    cancel: 'Cancel',
    warning:
      'By clicking connect, you allow this dapp to view your public address. This is an important security step to protect your data from potential phishing risks.',
    title: 'CONNECT REQUEST',
    walletconnect_title: 'WALLETCONNECT REQUEST',
    permission: 'View your',
    address: 'public address',
    sign_messages: 'Sign messages',
    on_your_behalf: 'on your behalf',
  },

  approval: {
    title: 'Confirm Transaction',
    page_left:
      'The page that asked for this is no longer open. Reject the request unless you are sure of it.',
    may_revert: 'The network expects this transaction to fail. If it does, you still pay the gas fee.',
    reject_all: 'Reject all requests',
    unknown_decimals:
      'The decimals of this token could not be read, so amounts are shown in its smallest units.',
    several_calls: 'This transaction moves the following out of your account, or lets others take it.',
    all_nfts: 'All NFTs',
    all_nfts_warning:
      'Whoever gets this permission can take every NFT that you hold in this collection, now and later. Only approve if you trust them fully.',
    all_nfts_taken_back: 'This takes back the permission to move your NFTs of this collection.',
    one_nft: 'Whoever gets this permission can take this NFT. Only approve if you trust them.',
  },

  approve: { title: 'Approve', deeplink: 'Deeplink', qr_code: 'QR Code' },

  spend_limit_edition: {
    spender: 'Spender',
    unlimited: 'Unlimited',
    invalid_limit: 'This amount cannot be set. Enter a number with at most {{decimals}} decimal places.',
    title: 'Edit permission',
    spend_limit: 'Spend limit permission',
    allow: 'Allow',
    allow_explanation: 'to withdraw and spend up to the following amount:',
    proposed: 'Proposed approval limit',
    requested_by: 'Spend limit requested by',
    custom_spend_limit: 'Custom spend limit',
    max_spend_limit: 'Enter a max spend limit',
    cancel: 'Cancel',
    approve: 'Approve',
    allow_to_access: 'Give permission to access your {{tokenSymbol}}?',
    allow_to_address_access: 'Give this address access your {{tokenSymbol}}?',
    you_trust_this_site:
      'This site will be able to move your tokens up to the limit. Only approve if you trust this site.',
    you_trust_this_address:
      'This address will be able to move your tokens up to the limit. Only approve if you trust this address.',
    edit_permission: 'Edit permission',
    view_details: 'View details',
    view_data: 'View data',
    transaction_details: 'Transaction details',
    site_url: 'Site URL',
    allowance: 'Approved amount',
    contract_address: 'Contract address',
    function: 'Function',
    must_be_at_least: 'Must be at least {{allowance}}',
    save: 'Save',
    minimum: '1.00 {{tokenSymbol}} minimum',
    edit: 'Edit',
    transaction_fee_explanation: 'A gas fee is charged for this permission.',
    permission_request: 'Permission request',
    details_explanation: '{{host}} may access and spend up to this max amount from this account.',
    amount: 'Amount:',
    to: 'To:',
    contract: 'Contract ({{address}})',
    contract_name: 'Contract name:',
    contract_allowance: 'Allowance:',
    data: 'Data',
    function_approve: 'Function: Approve',
    close: 'Close',
    all_set: 'All set!',
    all_set_desc: 'The permission for this site has been set.',
  },

  signature_request: {
    cancel: 'Cancel',
    sign: 'Sign',
    signing: 'Sign this message?',
    balance_title: 'Balance:',
    message: 'Message',
    message_from: 'Message from',
    learn_more: 'Learn more.',
    read_more: 'Read more',
    permit_warning:
      'This signature is enough to take the following out of your account, without asking you again. Only sign if you trust whoever gets it.',
    eth_sign_warning:
      'Signing this message can be dangerous. Whoever asks for it could do anything with your account, including taking all your assets.',
    title: 'Signature Request',
    sign_requested: 'Your signature is being requested',
    account_title: 'Account:',
  },

  watch_asset_request: {
    title: 'Add Suggested Token',
    cancel: 'CANCEL',
    add: 'ADD TOKEN',
    message: 'Would you like to add this token?',
    token: 'Token',
    balance: 'Balance',
  },

  walletconnect_sessions: {
    no_answer: 'The dapp did not answer. Ask it for a new link and try again.',
    already_connected:
      'This session is already connected. Close the current session before starting a new one.',
    newer_version: 'This link needs version 2 of WalletConnect. Lumacor supports only version 1.',
    no_active_sessions: 'You have no active sessions',
    end_session_title: 'End Session',
    end: 'End',
    cancel: 'Cancel',
    session_ended_title: 'Session Ended',
    session_ended_desc: 'The selected session has been terminated',
  },

  walletconnect_return_modal: { title: "You're all set!", text: 'You can now return to your browser' },

  switch_custom_network: {
    title_existing_network: 'Would you like to switch the network?',
    title_new_network: 'New network added',
    switch_warning: 'This will switch the selected network within Lumacor to a prevously added network:',
    available: 'is now available in the network list.',
    cancel: 'Cancel',
    switch: 'Switch network',
  },

  add_custom_network: {
    title: 'Allow this site to add a network?',
    warning: 'This allows this network to be used within Lumacor.',
    warning_subtext_1: 'Lumacor does not verify custom networks or their security.',
    warning_subtext_2: 'Learn about',
    warning_subtext_3: 'scams and network security risks',
    display_name: 'Display name',
    chain_id: 'Chain ID',
    network_url: 'Network URL',
    currency_symbol: 'Currency symbol',
    block_explorer_url: 'Block explorer URL',
    details_title: 'Network details',
    unrecognized_chain: 'This custom network is not recognized',
    invalid_chain: 'The %{rpcUrl} for this Chain ID does not match the chainid.network listing',
    alert_recommend: 'We recommend you',
    alert_verify: 'verify the chain ID',
    cancel: 'Cancel',
    approve: 'Approve',
  },

  invalid_network: {
    title: 'The chain ID for custom network \n %{network} \n has to be re-entered.',
    message:
      'To protect you from malicious or faulty network providers, chain IDs are now required for all custom networks.',
    hint: 'You can find the chain IDs of most popular networks on ',
    edit_network_button: 'Edit network',
    cancel: 'Cancel',
  },

  network_information: {
    things_to_keep_in_mind: 'Things to keep in mind',
    testnet_network: '{{type}} Testnet',
    first_description: 'The native token on this network is {{ticker}}. It is the token used for gas fees.',
    second_description:
      'If you attempt to send assets directly from one network to another, this may result in permanent asset loss. Make sure to use a bridge.',
    third_description: 'Your tokens may not automatically show up in your wallet.',
    private_network: 'This network is unknown and may use a special token for gas fees.',
    unknown_network: 'Unknown network',
    switched_network: 'You have switched to',
    learn_more: 'Learn more',
    add_token_manually: 'Add them manually.',
    got_it: 'Got it',
    learn_more_url: documentationUrl,
    enable_token_detection: 'Enable auto token detection',
    token_detection_mainnet_title:
      'Token detection is enabled so many tokens will automatically show up in your wallet.',
    token_detection_mainnet_link: 'You can also add tokens manually.',
    or: 'or',
    add_token: 'Add tokens',
    error_title: 'Oops! Something went wrong.',
    error_message: 'There was an error loading the network information. Please try again later.',
    private_network_third_description: 'Only send to this network what you can afford to lose.',
  },

  deeplink: { invalid: 'Invalid deeplink', not_supported: 'This link is not supported' },
};
