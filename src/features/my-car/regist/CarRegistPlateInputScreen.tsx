import { useEffect, useState } from 'react';
import { useAnalytics } from '@/api/analytics/useAnalytics';
import { push, type ScreenProps } from '@/core/navigation';
import { FormView } from '@/design-system/FormView';
import { KVButton } from '@/design-system/KVButton';
import { PageHeading } from '@/design-system/PageHeading';
import { useKVStyles } from '@/design-system/scaling';
import { CommonPlateTextInput } from '../plate/CommonPlateTextInput';
import { ManualLink } from './ManualLink';

export default function CarRegistPlateInputScreen({ route }: ScreenProps<'CarRegistPlateInput'>) {
  const { adjustScale } = useKVStyles();
  const { additionalProcess } = route.params ?? {};
  const { sendEvent } = useAnalytics();
  const [plateNumber, setPlateNumber] = useState('');
  const [isValid, setValid] = useState(false);
  useEffect(() => sendEvent('MY_CAR_REGIST_PLATE_NUMBER_INPUT_VIEW'), [sendEvent]);
  return (
    <FormView
      footer={
        <>
          <ManualLink
            onPress={() => {
              sendEvent('MY_CAR_REGIST_MANUAL_START_CLICK');
              push('CarRegistManual', { additionalProcess });
            }}
          />
          <KVButton
            text="등록하기"
            disabled={!plateNumber || !isValid}
            onPress={() => push('CarRegistOwnerInput', { plateNumber, additionalProcess })}
          />
        </>
      }
    >
      <PageHeading>{'차량 등록을 위해\n차량번호를 알려주세요'}</PageHeading>
      <CommonPlateTextInput
        plateNumber={plateNumber}
        onChangeText={setPlateNumber}
        onValidChanged={setValid}
        onFocus={() => sendEvent('MY_CAR_REGIST_INPUT_PLATE_NUMBER_CLICK')}
        containerStyle={{ marginTop: adjustScale(32) }}
      />
    </FormView>
  );
}
