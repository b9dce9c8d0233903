export const feesTexts = {
  custom_gas: {
    total: '합계',
    advanced_options: '고급',
    basic_options: '기본',
    hide_advanced_options: '고급 옵션 숨기기',
    gas_limit: '가스 한도:',
    gas_price: '가스 가격(GWEI):',
    save: '저장',
    warning_gas_limit: '가스 한도는 20999보다 커야 합니다',
    warning_gas_limit_estimated: '예상 가스 한도는 {{gas}}입니다. 이 값 이상으로 설정하세요',
    cost_explanation:
      '가스비는 네트워크에서 거래를 처리하는 비용입니다. Lumacor는 가스비로 수익을 얻지 않습니다. 가스비가 높을수록 거래가 빨리 처리됩니다.',
  },

  edit_gas_fee_eip1559: {
    advanced_options: '고급 옵션',
    gas_limit: '가스 한도',
    max_priority_fee: '최대 우선 수수료',
    max_fee: '최대 수수료',
    estimate: '예상',
    save: '저장',
    submit: '전송',
    max_priority_fee_low: '현재 네트워크 상황에 비해 최대 우선 수수료가 낮습니다',
    max_priority_fee_high: '최대 우선 수수료가 필요 이상으로 높습니다',
    max_priority_fee_speed_up_low:
      '최대 우선 수수료는 {{speed_up_floor_value}} GWEI 이상이어야 합니다(원래 거래보다 10% 높게)',
    max_priority_fee_cancel_low:
      '최대 우선 수수료는 {{cancel_value}} GWEI 이상이어야 합니다(원래 거래보다 50% 높게)',
    max_fee_low: '현재 네트워크 상황에 비해 최대 수수료가 낮습니다',
    max_fee_high: '최대 수수료가 필요 이상으로 높습니다',
    max_fee_speed_up_low:
      '최대 수수료는 {{speed_up_floor_value}} GWEI 이상이어야 합니다(원래 거래보다 10% 높게)',
    max_fee_cancel_low: '최대 수수료는 {{cancel_value}} GWEI 이상이어야 합니다(원래 거래보다 50% 높게)',
    learn_more_gas_limit:
      '가스 한도는 사용할 가스의 최대량입니다. 이 가스량에 ‘최대 우선 수수료’와 ‘최대 수수료’가 곱해집니다.',
    learn_more_max_priority_fee:
      '최대 우선 수수료(‘채굴자 팁’)는 채굴자에게 직접 지급되어 거래가 더 빨리 처리되게 합니다.',
    learn_more_max_fee: '최대 수수료는 지불할 수 있는 최대 금액입니다(기본 수수료 + 우선 수수료).',
    learn_more_new_gas_fee:
      '현재 네트워크 상황에 맞춰 가스비를 조정하고 10% 이상 올렸습니다(네트워크 요구 사항).',
    learn_more_cancel_gas_fee:
      '현재 네트워크 상황에 맞춰 가스비를 조정하고 50% 이상 올렸습니다(네트워크 요구 사항).',
    low: '낮음',
    medium: '보통',
    high: '높음',
    market: '시장가',
    aggressive: '빠름',
    low_fee_warning: '처리 시간에 유의하세요. 이후 거래는 이 거래가 끝난 뒤에 처리됩니다.',
    edit_priority: '우선순위 수정',
    speed_up_transaction: '거래 가속',
    cancel_transaction: '거래 취소',
    new_gas_fee: '새 가스비',
    edit_suggested_gas_fee: '제안된 가스비 수정',
    gas_price: '가스 가격',
    learn_more_gas_limit_legacy:
      '가스 한도는 사용할 가스의 최대량입니다. 이 가스량에 ‘가스 가격’이 곱해집니다.',
    learn_more_gas_price:
      '이 네트워크에는 ‘가스 가격’이 필요합니다. 가스 가격은 가스 한 단위에 지불할 최대 금액입니다.',
    gas_price_low: '현재 네트워크 상황에 비해 가스 가격이 낮습니다',
    gas_price_high: '가스 가격이 필요 이상으로 높습니다',
    recommended_gas_fee: '권장 가스비',
    swaps_warning:
      '스왑은 시간에 매우 민감합니다. ‘높음’을 선택하면 시세 변동으로 인한 손실을 줄일 수 있습니다.',
    priority_fee_at_least_0_error: '우선 수수료는 1 GWEI 이상이어야 합니다',
    learn_more: {
      title: '어떻게 선택하나요?',
      intro: '알맞은 수수료는 네트워크가 얼마나 혼잡한지, 거래가 얼마나 급한지에 따라 다릅니다.',
      aggressive_label: '빠름',
      aggressive_text:
        '네트워크가 혼잡해도 성공할 가능성이 높습니다. 인기 NFT 드롭처럼 한시가 급할 때 사용하세요.',
      market_label: '시장가',
      market_text: '지금 대부분의 사용자가 내는 수수료입니다. 일상적인 거래에 사용하세요.',
      low_label: '낮음',
      low_text: '급하지 않은 거래를 위한 낮은 수수료입니다. 언제 처리될지 예측하기 어렵습니다.',
      link: '가스비 선택 방법 알아보기',
    },
  },

  transaction_review_eip1559: {
    estimated_gas_fee: '예상 가스비',
    suggested_gas_fee: '%{origin}에서 제안한 가스비',
    max_fee: '최대 수수료',
    total: '합계',
    max_amount: '최대 금액',
    estimated_gas_fee_tooltip: '가스비란?',
    estimated_gas_fee_tooltip_text_1: '가스비는',
    estimated_gas_fee_tooltip_text_2: ' 이더리움',
    estimated_gas_fee_tooltip_text_3: ' 네트워크에서 거래를 처리하는 채굴자에게 지급됩니다.',
    estimated_gas_fee_tooltip_text_4: 'Lumacor는 가스비로 수익을 얻지 않습니다.',
    estimated_gas_fee_tooltip_text_5: '가스비는 네트워크가 정하며 혼잡도와 거래의 복잡도에 따라 달라집니다.',
    learn_more: '가스비 자세히 알아보기',
    legacy_gas_suggestion_tooltip: '이전 방식으로 추정한 가스비여서 정확하지 않을 수 있습니다.',
  },

  times_eip1559: {
    unknown: '처리 시간 알 수 없음',
    maybe: '대략',
    likely: '예상 <',
    likely_in: '예상 ',
    very_likely: '거의 확실 <',
    at_least: '최소',
    less_than: '최대',
    warning_unknown:
      '현재 시장 상황에 비해 최대 수수료나 최대 우선 수수료가 낮을 수 있습니다. 거래가 언제 처리될지, 처리되기는 할지 알 수 없습니다.',
    warning_low: '최대 수수료는 낮아지지만 네트워크가 혼잡해지면 거래가 지연되거나 실패할 수 있습니다.',
    warning_low_title: '낮은 우선순위',
    warning_unknown_title: '처리 시간 알 수 없음',
  },
};
