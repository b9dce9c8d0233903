import { useSelectedAddress } from 'app/components/hooks/useSelectedAddress';
import { Card } from 'app/components/shop/Card';
import { Fact } from 'app/components/shop/Facts';
import { MarketPage } from 'app/components/shop/MarketPage';
import { ShopText } from 'app/components/shop/ShopText';
import { SubmitButton } from 'app/components/shop/SubmitButton';
import { useBusySign, type Say } from 'app/components/shop/useBusySign';
import { useClosing } from 'app/components/shop/useClosing';
import { strings } from 'app/i18n/strings';
import type { ScreenProps } from 'app/navigation/routeTypes';
import { readPledge } from 'app/service/chain/createCollection';
import { REFRESH_INTERVAL, useRemote } from 'app/service/remote/useRemote';
import { ServiceApi } from 'app/service/ServiceApi';
import { pledgeText } from 'app/service/texts/figures';
import { failureToast, infoToast, successToast } from 'app/service/texts/notices';
import { useUpload } from 'app/service/uploads/useUpload';
import { useHandIn } from 'app/service/useHandIn';
import { blankApplication, missingInApplication, refusalText } from './application';
import { FormField, FormLabel, Labelled, PictureField, useFormTexts } from './formParts';
import { KIND_NAMES } from './InstitutionKind';

/** The application of an institution. It only tells of the pledge, which is made on a page of its own. */
export function Certification({ route }: ScreenProps<'InstitutAuth'>) {
  const kind = route.params?.selectedValue ?? '';
  const account = useSelectedAddress();
  const [texts, bind] = useFormTexts(blankApplication);
  const logo = useUpload('/jigou');
  const licence = useUpload('/jigou');
  const other = useUpload('/jigou');
  const [busy, run] = useBusySign();
  const handIn = useHandIn();
  const { data: pledge } = useRemote(['pledge'], readPledge, { every: REFRESH_INTERVAL });
  const [isClosing, close] = useClosing(1000);
  const isUploading = logo.isUploading || licence.isUploading || other.isUploading;

  async function submit(say: Say) {
    const application = {
      ...texts,
      businessLicense: licence.url,
      otherMaterials: other.url,
      logo: logo.url,
      institutionIdentity: kind,
      insWalletAddress: account ?? '',
    } as const;
    const missing = missingInApplication(application);
    if (missing) return infoToast(strings(missing));
    // The picture is optional, but one whose upload failed must not be dropped silently.
    if (other.hasFailed) return failureToast(strings('shequ.upload_failed'));
    say(strings('borvik.Load'));
    const outcome = await handIn({
      send: () => ServiceApi.submitJiGouInfo(application),
      onRefused: ({ errorMsg }) => failureToast(strings(refusalText(errorMsg))),
    });
    if (outcome !== 'taken') return;
    successToast(strings('mechanism.info5'));
    close();
  }

  const field = (name: keyof typeof texts, label: string, placeholder: string) => ({
    ...bind(name),
    label: strings(label),
    placeholder: strings(placeholder),
  });

  return (
    <MarketPage
      testID="certification"
      title={strings(kind === 'hospital' ? 'mechanism.auth_hospital' : 'mechanism.agency')}
      busy={busy}
    >
      <Card>
        <FormLabel heading required label={strings('mechanism.accountinfo')} />
        <PictureField
          round
          upload={logo}
          label={strings('mechanism.uplogo')}
          hint={strings('mechanism.uplogo')}
        />
        <FormField {...field('institutionName', 'mechanism.mtitle1', 'mechanism.minfo2')} lines={3} />
        <FormField {...field('introduction', 'mechanism.mtitle2', 'mechanism.minfo3')} lines={5} />
      </Card>
      <Card>
        <FormLabel heading required label={strings('mechanism.mtitle3')} />
        <FormField
          {...field('institutionFullName', 'mechanism.mtitle4', 'mechanism.minfo4')}
          lines={2}
          unbroken
        />
        <Fact label={strings('mechanism.mtitle5')} value={kind && strings(KIND_NAMES[kind])} />
        <FormField
          {...field('institutionCreditCode', 'mechanism.mtitle9', 'mechanism.minfo5')}
          lines={2}
          unbroken
        />
        <FormField
          {...field('registeredAddress', 'mechanism.mtitle11', 'mechanism.minfo7')}
          lines={2}
          maxLength={80}
        />
      </Card>
      <Card>
        <FormLabel heading required label={strings('mechanism.mtitle12')} />
        <PictureField
          upload={licence}
          label={strings('mechanism.mtitle12')}
          hint={strings('mechanism.minfo8')}
        />
        <FormLabel heading label={strings('mechanism.mtitle13')} />
        <PictureField
          upload={other}
          label={strings('mechanism.mtitle13')}
          hint={strings('mechanism.minfo9')}
        />
      </Card>
      <Card title={strings('mechanism.minfo10')}>
        <FormField {...field('operatorName', 'mechanism.mtitle14', 'mechanism.minfo11')} />
        <FormField {...field('idCard', 'mechanism.mtitle15', 'mechanism.minfo12')} autoCorrect={false} />
        <FormField
          {...field('phoneNumber', 'mechanism.mtitle16', 'mechanism.minfo13')}
          lines={2}
          unbroken
          inputMode="tel"
        />
      </Card>
      <Card>
        <Fact
          testID="pledge-amount"
          label={strings('borvik.suocangshuliang')}
          value={pledge === undefined ? '--' : pledgeText(pledge)}
        />
        <Labelled label={strings('borvik.suocangdizhi')}>
          <ShopText kind="address" ink="quiet" numberOfLines={2}>
            {account ?? '--'}
          </ShopText>
        </Labelled>
      </Card>
      <SubmitButton disabled={isClosing || isUploading} submit={() => run(submit)} />
    </MarketPage>
  );
}
