/*
 * Joins the reminder banner to the question about skipping the backup. The question's state is
 * kept here because the banner renders nothing once it is put off.
 */
import { useState } from 'react';
import { SkipBackupModal } from 'app/access/SkipBackupModal';
import type { Navigation } from 'app/navigation/routeTypes';
import { BackupReminderBanner } from './BackupReminderBanner';

/** The banner, and the question that follows when it is put off. `params` go on to the backup. */
export function BackupReminder({ navigation, params }: { navigation: Navigation; params?: object }) {
  // Confirming closes the question only when the box is ticked; cancelling closes it and leads to
  // the backup.
  const [isAsking, setIsAsking] = useState(false);
  const [isChecked, setIsChecked] = useState(false);
  const secureNow = () => {
    setIsAsking(false);
    navigation.navigate('SetPasswordFlow', { screen: 'AccountBackupStep1', params: { ...params } });
  };
  return (
    <>
      <BackupReminderBanner navigation={navigation} onDismiss={() => setIsAsking(true)} />
      <SkipBackupModal
        modalVisible={isAsking}
        skipCheckbox={isChecked}
        toggleSkipCheckbox={() => setIsChecked(checked => !checked)}
        onConfirm={() => isChecked && setIsAsking(false)}
        onCancel={secureNow}
      />
    </>
  );
}
