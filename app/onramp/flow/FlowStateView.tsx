import { useNavigation } from '@react-navigation/native';
import type { ReactNode } from 'react';
import { strings } from 'app/i18n/strings';
import type { ScreenNavigation } from 'app/navigation/routeTypes';
import { messageOf } from '../parts/messageOf';
import { OnRampErrorPanel } from '../parts/OnRampErrorPanel';
import { OnRampScreenFrame } from '../parts/OnRampScreenFrame';
import { closeFlow } from './closeFlow';
import { useFiatOnRampSDK } from './FiatOnRampSDKProvider';

interface FlowStateViewProps {
  error?: string;
  onRetry?: () => void;
  /** Given while the screen's data is on its way. */
  placeholder?: ReactNode;
  children: ReactNode;
}

/** The frame of a step, with the first of these that applies: the service is out of reach, a failure, loading, content. */
export function FlowStateView({ error, onRetry, placeholder, children }: FlowStateViewProps) {
  const { sdkError } = useFiatOnRampSDK();
  return (
    <OnRampScreenFrame>
      {sdkError ? (
        <SdkErrorScreen error={sdkError} />
      ) : error ? (
        <OnRampErrorPanel description={error} ctaOnPress={onRetry} />
      ) : placeholder ? (
        // The key keeps React from reusing this view for the content: a browser attaches `onLayout` only to a new one.
        <OnRampScreenFrame.Body key="loading" testID="onramp-loading">
          {placeholder}
        </OnRampScreenFrame.Body>
      ) : (
        children
      )}
    </OnRampScreenFrame>
  );
}

function SdkErrorScreen({ error }: { error: unknown }) {
  const navigation = useNavigation<ScreenNavigation>();
  return (
    <OnRampErrorPanel
      title={strings('fiat_on_ramp_aggregator.something_went_wrong')}
      description={messageOf(error)}
      ctaLabel={strings('fiat_on_ramp_aggregator.return_home')}
      ctaOnPress={() => closeFlow(navigation)}
    />
  );
}
