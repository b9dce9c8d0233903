import { useCallback, useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { useHeader } from 'app/components/hooks/useHeader';
import type { HeaderNavigation } from 'app/components/UI/headers/headerControls';
import { getNetworkNavbarOptions } from 'app/components/UI/headers/navbarOptions';
import { BottomSheet } from 'app/components/UI/sheets/BottomSheet';
import { toLowerCaseEquals } from 'app/engine/general';
import type { ScreenProps } from 'app/navigation/routeTypes';
import type { RootState } from 'app/store/RootState';
import { collectiblesSelector } from 'app/store/slices/collectibles';
import { toggleCollectibleContractModal } from 'app/store/slices/modals';
import { useTheme, type ThemeColors } from 'app/theme/theme';
import { CollectibleContractHeader } from './CollectibleContractHeader';
import { CollectibleContractInfo } from './CollectibleContractInfo';
import { CollectibleListView } from './CollectibleListView';

/** The collectibles that the account holds of one contract, which the route's params describe. */
export function CollectibleContractScreen({ navigation, route }: ScreenProps<'Collectible'>) {
  const { colors } = useTheme();
  const dispatch = useDispatch();
  const contract = route.params!;
  const { address, name = '', logo } = contract;
  const held = useSelector(collectiblesSelector);
  const showsInfo = useSelector((state: RootState) => state.modals.collectibleContractModalVisible);
  const collectibles = useMemo(
    () =>
      held
        .filter(one => toLowerCaseEquals(one.address, address))
        .map(one => ({ ...one, name: one.name || name, image: one.image || logo })),
    [held, address, name, logo],
  );
  useHeader(
    navigation,
    useCallback(
      (theme: ThemeColors, own: HeaderNavigation) => getNetworkNavbarOptions(name, false, own, theme),
      [name],
    ),
  );
  const closeInfo = () => void (showsInfo && dispatch(toggleCollectibleContractModal()));

  const shared = { navigation, collectibles, collectibleContract: contract };
  return (
    <View style={[styles.fill, { backgroundColor: colors.background.default }]}>
      <CollectibleListView {...shared} header={<CollectibleContractHeader {...shared} />} />
      <BottomSheet testID="contract-info" isVisible={showsInfo} onClose={closeInfo} title={name}>
        <CollectibleContractInfo collectibleContract={contract} onClose={closeInfo} />
      </BottomSheet>
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
