import { View } from 'react-native';
import { useSelectedAddress } from 'app/components/hooks/useSelectedAddress';
import { Card } from 'app/components/shop/Card';
import { MarketPage } from 'app/components/shop/MarketPage';
import { SubmitButton } from 'app/components/shop/SubmitButton';
import { useBusySign, type Say } from 'app/components/shop/useBusySign';
import { useClosing } from 'app/components/shop/useClosing';
import { Icon } from 'app/components/UI/pictures/Icon';
import { strings } from 'app/i18n/strings';
import { readLoginData } from 'app/service/accountSession';
import { ServiceApi } from 'app/service/ServiceApi';
import { infoToast, successToast } from 'app/service/texts/notices';
import { UploadSlot } from 'app/service/uploads/UploadSlot';
import { useUpload } from 'app/service/uploads/useUpload';
import { useHandIn } from 'app/service/useHandIn';
import { useMarketColors } from 'app/theme/marketColors';
import { tileLook } from '../tiles/tileLook';
import { FormField, FormLabel, RadioField, useFormTexts } from './formParts';
import { blankSubmission, missingInSubmission, tellUnpublished } from './submission';

const LANGUAGES = { 1: 'borvik.Chinese', 2: 'borvik.English', 3: 'borvik.Japanese', 4: 'borvik.Korean' };
const LEVELS = {
  1: 'mechanism.goods7',
  2: 'mechanism.goods8',
  3: 'mechanism.goods9',
  4: 'mechanism.goods10',
};

/** Hands a new product in for review. The result comes as a system message. */
export function ProductLaunch() {
  const { quiet } = useMarketColors();
  const [texts, bind] = useFormTexts(blankSubmission);
  const logo = useUpload('/product');
  const specification = useUpload('/product');
  const qualification = useUpload('/product');
  const introduction = useUpload('/product');
  const [busy, run] = useBusySign();
  const selectedAddress = useSelectedAddress();
  const handIn = useHandIn();
  const [isClosing, close] = useClosing(2000);

  const pictures = [
    { label: strings('mechanism.specification_pictures'), upload: specification },
    { label: strings('mechanism.goods13'), upload: qualification },
    { label: strings('mechanism.goods14'), upload: introduction },
  ];
  const isUploading = [logo, specification, qualification, introduction].some(one => one.isUploading);

  async function submit(say: Say) {
    const submission = {
      ...texts,
      productLogo: logo.url,
      productQualification: qualification.url,
      productIntroductionPic: introduction.url,
      productSpecification: specification.url,
      institutionId: (await readLoginData())?.data?.userId,
    };
    const missing = missingInSubmission(submission);
    if (missing) return infoToast(missing);
    say(strings('borvik.Load'));
    const outcome = await handIn({
      send: () => ServiceApi.submitProduct(submission),
      onRefused: tellUnpublished,
      async isThere() {
        const { data } = await ServiceApi.getNotice({ selectedAddress });
        // Every upload has an address of its own.
        return data?.some(({ productLogo }) => productLogo?.startsWith(logo.url));
      },
    });
    if (outcome !== 'taken') return;
    successToast(strings('mechanism.submitted'));
    close();
  }

  return (
    <MarketPage testID="product-launch" title={strings('mechanism.goods1')} busy={busy}>
      <UploadSlot
        slot={logo}
        label={strings('shequ.good')}
        width="100%"
        height={216}
        placeholder={<Icon name="camera" size={48} color={quiet} />}
      />
      <Card>
        <RadioField {...bind('language')} label={strings('mechanism.goods2')} choices={LANGUAGES} />
        <FormField
          {...bind('productName')}
          required
          label={strings('mechanism.goods3')}
          placeholder={strings('mechanism.nameinput')}
        />
        <FormField
          {...bind('pathologicalTreatment')}
          required
          label={strings('mechanism.goods4')}
          placeholder={strings('mechanism.pathology')}
        />
        <FormField
          {...bind('productPrice')}
          required
          inputMode="decimal"
          label={`${strings('mechanism.goods5')}(USDT)`}
          placeholder={strings('mechanism.priceinput')}
        />
        <RadioField {...bind('packageLevel')} label={strings('mechanism.goods6')} choices={LEVELS} />
        <FormField
          {...bind('productIntroduction')}
          lines={4}
          label={strings('mechanism.goods11')}
          placeholder={strings('mechanism.introduce')}
        />
      </Card>
      <Card>
        {pictures.map(({ label, upload }) => (
          <View key={label} style={tileLook.row}>
            <View style={tileLook.rest}>
              <FormLabel required label={label} />
            </View>
            <UploadSlot slot={upload} label={label} />
          </View>
        ))}
      </Card>
      <SubmitButton disabled={isClosing || isUploading} submit={() => run(submit)} />
    </MarketPage>
  );
}
