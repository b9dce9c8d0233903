/*
 * Edits the portrait, name and introduction of the signed-in user. The present values from
 * useOwnPage appear only as placeholders, so the fields hold nothing but changes. The portrait is
 * uploaded on its own beforehand, and saving sends its address along with the texts. Only a
 * successful save announces the change, empties the fields and starts closing the page.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { sendEvent } from 'app/appEvents';
import { Card } from 'app/components/shop/Card';
import { MarketPage } from 'app/components/shop/MarketPage';
import { ShopText } from 'app/components/shop/ShopText';
import { SubmitButton } from 'app/components/shop/SubmitButton';
import { useBusySign } from 'app/components/shop/useBusySign';
import { useClosing } from 'app/components/shop/useClosing';
import { TextField } from 'app/components/UI/inputs/TextField';
import { strings } from 'app/i18n/strings';
import { checkSignedIn } from 'app/service/checkSignedIn';
import { ServiceApi } from 'app/service/ServiceApi';
import { failureToast } from 'app/service/texts/notices';
import { UploadSlot } from 'app/service/uploads/UploadSlot';
import { useUpload } from 'app/service/uploads/useUpload';
import { useHandIn } from 'app/service/useHandIn';
import { space } from 'app/theme/scale';
import { tellOutcome } from '../tellOutcome';
import { useOwnPage } from './useOwnPage';

/** Changes how the community sees the user. The back end leaves a field as it is when it comes empty. */
export function EditInfo() {
  const current = useOwnPage().data;
  // The button stays disabled while this upload runs, so save finds it either finished, failed or
  // never begun.
  const portrait = useUpload('/post', { longestSide: 800 });
  const [userName, setUserName] = useState('');
  const [introduce, setIntroduce] = useState('');
  const [busy, run] = useBusySign();
  const handIn = useHandIn();
  // Closing is delayed, and isClosing keeps the button disabled meanwhile, so the change is not
  // handed in a second time.
  const [isClosing, close] = useClosing(1500);

  const save = () =>
    run(async say => {
      if (!(await checkSignedIn())) return;
      // Without this stop the texts would be saved without the picture that the user chose, and
      // the page would close as if all had gone well.
      if (portrait.hasFailed) return failureToast(strings('shequ.upload_failed'));
      say(strings('notes.waiting'));
      // Untouched fields go out as empty strings. Typing only the name 'Ann' sends that name with
      // an empty introduction, and the introduction stays as it was.
      const change = { userName, introduce, image: portrait.url };
      // tellOutcome reports the result and also decides: when it returns a falsy value, the typed
      // texts stay in the fields for another try.
      if (!tellOutcome(await handIn({ send: () => ServiceApi.updateInfo(change) }))) return;
      sendEvent('updateUserInfoEvent');
      setUserName('');
      setIntroduce('');
      close();
    });

  return (
    <MarketPage testID="edit-info" title={strings('shequ.edit5')} busy={busy}>
      <Card style={styles.form}>
        <View style={styles.row}>
          <ShopText kind="smallBold">{strings('shequ.edit6')}</ShopText>
          <UploadSlot slot={portrait} label={strings('shequ.edit6')} width={76} round />
        </View>
        <TextField
          label={strings('shequ.edit7')}
          placeholder={current?.userName}
          value={userName}
          onChangeText={setUserName}
        />
        <TextField
          multiline
          numberOfLines={3}
          label={strings('shequ.edit8')}
          placeholder={current?.introduce}
          value={introduce}
          onChangeText={setIntroduce}
        />
      </Card>
      <SubmitButton disabled={isClosing || portrait.isUploading} submit={save} />
    </MarketPage>
  );
}

const styles = StyleSheet.create({
  form: { gap: space.l },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
});
