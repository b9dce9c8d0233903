import { useState, type ReactNode } from 'react';
import { useSelector } from 'react-redux';
import { settings } from 'app/buildSettings';
import { InfoSheet } from 'app/components/UI/sheets/InfoSheet';
import { Bold, Sentence } from 'app/components/UI/text/Sentence';
import { isMainnetByChainId } from 'app/engine/networks';
import { strings } from 'app/i18n/strings';
import { openWebPage } from 'app/navigation/navigation';
import { chainIdSelector } from 'app/store/slices/engine';
import { Link } from '../parts/Link';

export type Topic = 'updates' | 'priceDifference' | 'priceImpact' | 'fee' | 'gas';

/** Per cent. */
const USUAL_FEE = 0.875;

interface ExplanationSheetProps {
  /** None hides the sheet. */
  topic?: Topic;
  /** Of the best quote, in per cent. */
  fee?: number;
  dismiss: () => void;
}

const Paragraph = ({ children }: { children: ReactNode }) => <Sentence infoModal>{children}</Sentence>;

/** The explanations that the info icons on the quotes screen open. */
export function ExplanationSheet({ topic, fee, dismiss }: ExplanationSheetProps) {
  const isMainnet = isMainnetByChainId(useSelector(chainIdSelector));
  // The last topic stays while the sheet fades.
  const [shown, setShown] = useState<Topic>('updates');
  if (topic && topic !== shown) setShown(topic);

  const plain = (title: string, body: string) => ({ title, body: <Paragraph>{strings(body)}</Paragraph> });
  const learnMore = () => {
    dismiss();
    openWebPage(settings.gasHelpUrl);
  };
  const { title, body } = {
    updates: () => plain('swaps.quotes_update_often', 'swaps.quotes_update_often_text'),
    priceDifference: () => plain('swaps.price_difference_title', 'swaps.price_difference_body'),
    priceImpact: () => plain('swaps.price_impact_title', 'swaps.price_impact_body'),
    fee: () => ({
      title: 'swaps.tavrin_swap_fee',
      body: (
        <Paragraph>
          {strings('swaps.fee_text.get_the')}
          <Bold>{strings('swaps.fee_text.best_price')}</Bold>
          {strings('swaps.fee_text.from_the')}
          <Bold>{strings('swaps.fee_text.top_liquidity')}</Bold>
          {strings('swaps.fee_text.fee_is_applied', { fee: `${fee || USUAL_FEE}%` })}
        </Paragraph>
      ),
    }),
    gas: () => ({
      title: 'swaps.gas_education_title',
      body: (
        <>
          <Paragraph>
            {strings('swaps.gas_education_1') +
              strings(isMainnet ? 'swaps.gas_education_2_ethereum' : 'swaps.gas_education_2')}
            <Bold>{strings('swaps.gas_education_3')}</Bold>
          </Paragraph>
          <Paragraph>
            {strings('swaps.gas_education_4')}
            <Bold>{strings('swaps.gas_education_5')}</Bold>
            {strings('swaps.gas_education_6')}
          </Paragraph>
          <Paragraph>
            <Bold>{strings('swaps.gas_education_7')}</Bold>
            {strings('swaps.gas_education_8')}
          </Paragraph>
          <Paragraph>
            <Link onPress={learnMore}>{strings('swaps.gas_education_learn_more')}</Link>
          </Paragraph>
        </>
      ),
    }),
  }[shown]();

  return <InfoSheet isVisible={!!topic} toggleModal={dismiss} title={strings(title)} body={body} />;
}
