export const feesTexts = {
  custom_gas: {
    total: 'Total',
    advanced_options: 'Advanced',
    basic_options: 'Basic',
    hide_advanced_options: 'Hide advanced',
    gas_limit: 'Gas Limit:',
    gas_price: 'Gas Price: (GWEI)',
    save: 'Save',
    warning_gas_limit: 'Gas limit must be greater than 20999',
    warning_gas_limit_estimated: 'Estimated gas limit is {{gas}}, use it as minimum value',
    cost_explanation:
      'The gas fee pays for processing your transaction on the network. Lumacor does not profit from gas fees. The higher the fee, the sooner your transaction is processed.',
  },

  edit_gas_fee_eip1559: {
    advanced_options: 'Advanced options',
    gas_limit: 'Gas limit',
    max_priority_fee: 'Max priority fee',
    max_fee: 'Max fee',
    estimate: 'Estimate',
    save: 'Save',
    submit: 'Submit',
    max_priority_fee_low: 'Max Priority Fee is low for current network conditions',
    max_priority_fee_high: 'Max Priority Fee is higher than necessary',
    max_priority_fee_speed_up_low:
      'Max Priority Fee must be at least {{speed_up_floor_value}} GWEI (10% higher than intial transaction)',
    max_priority_fee_cancel_low:
      'Max Priority Fee must be at least {{cancel_value}} GWEI (50% higher than intial transaction)',
    max_fee_low: 'Max Fee is low for current network conditions',
    max_fee_high: 'Max Fee is higher than necessary',
    max_fee_speed_up_low:
      'Max Fee must be at least {{speed_up_floor_value}} GWEI (10% higher than intial transaction)',
    max_fee_cancel_low: 'Max Fee must be at least {{cancel_value}} GWEI (50% higher than intial transaction)',
    learn_more_gas_limit:
      'The gas limit is the maximum units of gas you are willing to use. Units of gas are a multiplier to “Max priority fee” and “Max fee”.',
    learn_more_max_priority_fee:
      'The max priority fee (also called “miner tip”) goes directly to miners. It makes them process your transaction sooner.',
    learn_more_max_fee: 'The max fee is the most you will pay (base fee + priority fee).',
    learn_more_new_gas_fee:
      'We have updated the gas fee based on current network conditions and have increased it by at least 10% (required by the network). ',
    learn_more_cancel_gas_fee:
      'We have updated the gas fee based on current network conditions and have increased it by at least 50% (required by the network). ',
    low: 'Low',
    medium: 'Medium',
    high: 'High',
    market: 'Market',
    aggressive: 'Aggressive',
    low_fee_warning: 'Take note of your processing time. Future transactions will queue after this one.',
    edit_priority: 'Edit priority',
    speed_up_transaction: 'Speed up transaction',
    cancel_transaction: 'Cancel transaction',
    new_gas_fee: 'New gas fee',
    edit_suggested_gas_fee: 'Edit suggested gas fee',
    gas_price: 'Gas price',
    learn_more_gas_limit_legacy:
      'The gas limit is the maximum units of gas you are willing to use. Units of gas are a multiplier to “Gas price”.',
    learn_more_gas_price:
      'This network requires a “Gas price”. The gas price is the most you will pay per unit of gas.',
    gas_price_low: 'Gas price is low for current network conditions',
    gas_price_high: 'Gas price is higher than necessary',
    recommended_gas_fee: 'Recommended gas fee',
    swaps_warning:
      'Swaps are very time sensitive. “High” will help avoid potential loses due to changes in market conditions.',
    priority_fee_at_least_0_error: 'Priority fee must be at least 1 GWEI',
    learn_more: {
      title: 'How should I choose?',
      intro:
        'The right fee depends on how busy the network is and on how soon your transaction has to go through.',
      aggressive_label: 'Aggresive',
      aggressive_text:
        'A high chance of success, even on a busy network. Use it when every minute counts, for example for a popular NFT drop.',
      market_label: 'Market',
      market_text: 'The fee that most people pay right now. Use it for everyday transactions.',
      low_label: 'Low',
      low_text: 'A lower fee for transactions that can wait. It is hard to say when they will be processed.',
      link: 'Learn more about choosing your gas fee.',
    },
  },

  transaction_review_eip1559: {
    estimated_gas_fee: 'Estimated gas fee',
    suggested_gas_fee: '%{origin} suggested gas fee',
    max_fee: 'Max fee',
    total: 'Total',
    max_amount: 'Max amount',
    estimated_gas_fee_tooltip: 'What are gas fees?',
    estimated_gas_fee_tooltip_text_1: 'Gas fees are paid to crypto miners who process transactions on the',
    estimated_gas_fee_tooltip_text_2: ' Ethereum',
    estimated_gas_fee_tooltip_text_3: ' network.',
    estimated_gas_fee_tooltip_text_4: 'Lumacor does not profit from gas fees.',
    estimated_gas_fee_tooltip_text_5:
      'Gas fees are set by the network and fluctuate based on network traffic and transaction complexity.',
    learn_more: 'Learn more about gas fees',
    legacy_gas_suggestion_tooltip:
      'This gas fee suggestion is using legacy gas estimation which may be inaccurate.',
  },

  times_eip1559: {
    unknown: 'Unknown processing time',
    maybe: 'Maybe in',
    likely: 'Likely in <',
    likely_in: 'Likely in ',
    very_likely: 'Very likely in <',
    at_least: 'At least',
    less_than: 'Less than',
    warning_unknown:
      'Your max fee or max priority fee may be low for current market conditions. We don’t know when (or if) your transaction will be processed.',
    warning_low:
      'This lowers your maximum fee but if network traffic increases your transaction may be delayed or fail.',
    warning_low_title: 'Low priority',
    warning_unknown_title: 'Unknown processing time',
  },
};
