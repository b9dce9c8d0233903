export const feesTexts = {
  custom_gas: {
    total: '合計',
    advanced_options: '詳細',
    basic_options: '基本',
    hide_advanced_options: '詳細を隠す',
    gas_limit: 'ガスリミット：',
    gas_price: 'ガス価格：（GWEI）',
    save: '保存',
    warning_gas_limit: 'ガスリミットは20999より大きくしてください',
    warning_gas_limit_estimated: '推定ガスリミットは{{gas}}です。これ以上の値にしてください',
    cost_explanation:
      'ガス代は、ネットワークで取引を処理するための手数料です。Lumacorがガス代から利益を得ることはありません。高くするほど、取引は早く処理されます。',
  },

  edit_gas_fee_eip1559: {
    advanced_options: '詳細オプション',
    gas_limit: 'ガスリミット',
    max_priority_fee: '最大優先手数料',
    max_fee: '最大手数料',
    estimate: '目安',
    save: '保存',
    submit: '送信',
    max_priority_fee_low: '現在のネットワーク状況に対して、最大優先手数料が低くなっています',
    max_priority_fee_high: '最大優先手数料が必要以上に高くなっています',
    max_priority_fee_speed_up_low:
      '最大優先手数料は{{speed_up_floor_value}} GWEI以上にしてください（元の取引より10%高い額）',
    max_priority_fee_cancel_low:
      '最大優先手数料は{{cancel_value}} GWEI以上にしてください（元の取引より50%高い額）',
    max_fee_low: '現在のネットワーク状況に対して、最大手数料が低くなっています',
    max_fee_high: '最大手数料が必要以上に高くなっています',
    max_fee_speed_up_low:
      '最大手数料は{{speed_up_floor_value}} GWEI以上にしてください（元の取引より10%高い額）',
    max_fee_cancel_low: '最大手数料は{{cancel_value}} GWEI以上にしてください（元の取引より50%高い額）',
    learn_more_gas_limit:
      'ガスリミットは、使ってもよいガスの最大量です。この量に「最大優先手数料」と「最大手数料」を掛けた額がかかります。',
    learn_more_max_priority_fee:
      '最大優先手数料（マイナーへのチップ）は、そのままマイナーに支払われます。取引を早く処理してもらうためのものです。',
    learn_more_max_fee: '最大手数料は、支払う上限額です（基本手数料＋優先手数料）。',
    learn_more_new_gas_fee:
      '現在のネットワーク状況に合わせてガス代を更新し、10%以上引き上げました（ネットワークの決まりです）。',
    learn_more_cancel_gas_fee:
      '現在のネットワーク状況に合わせてガス代を更新し、50%以上引き上げました（ネットワークの決まりです）。',
    low: '低め',
    medium: '普通',
    high: '高め',
    market: '標準',
    aggressive: '高速',
    low_fee_warning: '処理にかかる時間にご注意ください。この取引が終わるまで、次の取引は待つことになります。',
    edit_priority: '優先度を編集',
    speed_up_transaction: '取引をスピードアップ',
    cancel_transaction: '取引をキャンセル',
    new_gas_fee: '新しいガス代',
    edit_suggested_gas_fee: '提案されたガス代を編集',
    gas_price: 'ガス価格',
    learn_more_gas_limit_legacy:
      'ガスリミットは、使ってもよいガスの最大量です。この量に「ガス価格」を掛けた額がかかります。',
    learn_more_gas_price:
      'このネットワークでは「ガス価格」が必要です。ガス価格は、ガス1単位あたりに支払う上限額です。',
    gas_price_low: '現在のネットワーク状況に対して、ガス価格が低くなっています',
    gas_price_high: 'ガス価格が必要以上に高くなっています',
    recommended_gas_fee: 'おすすめのガス代',
    swaps_warning: 'スワップは時間との勝負です。「高め」にすると、相場の変動による損失を防ぎやすくなります。',
    priority_fee_at_least_0_error: '優先手数料は1 GWEI以上にしてください',
    learn_more: {
      title: 'どう選べばいいですか？',
      intro: '適切な手数料は、ネットワークの混み具合と、どれくらい急ぐかによって変わります。',
      aggressive_label: '高速',
      aggressive_text:
        '混んでいるネットワークでも成功しやすい手数料です。人気のNFTの販売など、一刻を争うときに。',
      market_label: '標準',
      market_text: '今、多くの人が払っている手数料です。ふだんの取引に。',
      low_label: '低め',
      low_text: '急がない取引のための低めの手数料です。いつ処理されるかは予測しにくくなります。',
      link: 'ガス代の選び方を詳しく見る。',
    },
  },

  transaction_review_eip1559: {
    estimated_gas_fee: '推定ガス代',
    suggested_gas_fee: '%{origin}が提案したガス代',
    max_fee: '最大手数料',
    total: '合計',
    max_amount: '上限額',
    estimated_gas_fee_tooltip: 'ガス代とは？',
    estimated_gas_fee_tooltip_text_1:
      '取引を処理するマイナーに支払う手数料をガス代といいます。これを決めているのは',
    estimated_gas_fee_tooltip_text_2: 'イーサリアム',
    estimated_gas_fee_tooltip_text_3: 'ネットワークです。',
    estimated_gas_fee_tooltip_text_4: 'Lumacorがガス代から利益を得ることはありません。',
    estimated_gas_fee_tooltip_text_5:
      'ガス代はネットワークが決めるもので、混み具合と取引の複雑さによって変わります。',
    learn_more: 'ガス代について詳しく見る',
    legacy_gas_suggestion_tooltip: 'このガス代の提案は旧方式の見積もりのため、正確でない場合があります。',
  },

  times_eip1559: {
    unknown: '処理時間は不明',
    maybe: '目安',
    likely: 'おそらく <',
    likely_in: 'おそらく ',
    very_likely: 'ほぼ確実に <',
    at_least: '最短',
    less_than: '最長',
    warning_unknown:
      '最大手数料または最大優先手数料が、現在の相場に対して低いようです。取引がいつ処理されるか（または処理されるかどうか）はわかりません。',
    warning_low:
      '手数料の上限は下がりますが、ネットワークが混むと、取引が遅れたり失敗したりすることがあります。',
    warning_low_title: '低い優先度',
    warning_unknown_title: '処理時間は不明',
  },
};
