import { StyleSheet, View } from 'react-native';
import { BackupPicture } from 'app/images/BackupPicture';
import { CoinPicture } from 'app/images/CoinPicture';
import { CollectiblePicture } from 'app/images/CollectiblePicture';
import { DonePicture } from 'app/images/DonePicture';
import { ErrorPicture } from 'app/images/ErrorPicture';
import { HeronPicture } from 'app/images/HeronPicture';
import { MenuPicture, menuPictureNames } from 'app/images/MenuPicture';
import { NoCollectiblesPicture } from 'app/images/NoCollectiblesPicture';
import { NothingYetPicture } from 'app/images/NothingYetPicture';
import { OnboardingAssetsPicture } from 'app/images/OnboardingAssetsPicture';
import { OnboardingWebPicture } from 'app/images/OnboardingWebPicture';
import { OnboardingWelcomePicture } from 'app/images/OnboardingWelcomePicture';
import { PersonPicture } from 'app/images/PersonPicture';
import { ScanFramePicture } from 'app/images/ScanFramePicture';
import { SyncPicture } from 'app/images/SyncPicture';
import { TabPicture } from 'app/images/TabPicture';
import { TransactionPicture } from 'app/images/TransactionPicture';
import { UpdatePicture } from 'app/images/UpdatePicture';
import { WaterPicture } from 'app/images/WaterPicture';
import { WelcomePicture } from 'app/images/WelcomePicture';
import { WordmarkPicture } from 'app/images/WordmarkPicture';
import { radius, space } from 'app/theme/scale';
import { EmojiText } from '../UI/text/EmojiText';

const tabs = ['Home', 'NFTMarket', 'KeldaCreate', 'KeldaShequ', 'KeldaMe'];
const signs = ['sent', 'received', 'approve', 'interaction'] as const;
const scenes = ['dawn', 'reeds', 'water', 'night'] as const;

/** The app's own drawings. */
export const Pictures = () => (
  <View style={styles.row}>
    <HeronPicture size={72} />
    <HeronPicture size={24} />
    <WordmarkPicture width={160} height={30} />
    {tabs.flatMap(name =>
      [false, true].map(selected => <TabPicture key={name + selected} name={name} selected={selected} />),
    )}
    {signs.flatMap(name =>
      [false, true].map(failed => <TransactionPicture key={name + failed} name={name} failed={failed} />),
    )}
    {menuPictureNames.map(name => (
      <MenuPicture key={name} name={name} />
    ))}
    <CoinPicture name="ETH" />
    <CoinPicture name="BNB" />
    <CoinPicture name="LMR" />
    <CollectiblePicture />
    <PersonPicture />
    <ErrorPicture />
    <SyncPicture />
    <ScanFramePicture size={60} color="#0489A8" />
    <BackupPicture />
    <DonePicture width={150} height={128} />
    <EmojiText name="tada" style={{ fontSize: 65 }} />
    <NoCollectiblesPicture width={150} height={125} />
    <NothingYetPicture width={150} height={125} />
    <OnboardingWelcomePicture width={100} height={140} />
    <OnboardingAssetsPicture width={150} height={140} />
    <OnboardingWebPicture width={150} height={140} />
    {[UpdatePicture, WaterPicture].map((Page, index) => (
      <View key={index} style={styles.page}>
        <Page />
      </View>
    ))}
    {scenes.map(name => (
      <WelcomePicture key={name} name={name} width={70} height={150} />
    ))}
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: space.m },
  page: { width: 150, height: 200, borderRadius: radius.s, overflow: 'hidden' },
});
