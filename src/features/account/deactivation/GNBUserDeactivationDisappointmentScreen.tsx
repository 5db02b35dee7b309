import { useState } from 'react';
import { ScrollView, View } from 'react-native';
import { push, type ScreenProps } from '@/core/navigation';
import { KVButton } from '@/design-system/KVButton';
import { KVCheckBox } from '@/design-system/KVCheckBox';
import { SubScreenView } from '@/design-system/SubScreenView';
import { useKVStyles } from '@/design-system/scaling';
import { OpinionSheet } from './OpinionSheet';
import { PageTitle } from './PageTitle';
import { type Opinions, reasonDetailOf, SERVICES, type ServiceType } from './serviceOpinions';
import { TextBoxItem } from './TextBoxItem';

const MAX_LENGTH = 90;
const PLACEHOLDER = '(선택) 기대하셨던 기능이나 서비스를 설명해주시면 앱 개선에 큰 도움이 돼요.';

type ItemProps = {
  label: string;
  serviceType: ServiceType;
  checkedList: ServiceType[];
  vocText: string;
  onPress: (serviceType: ServiceType) => void;
  onOpenBottomSheet: () => void;
};

function CheckboxWithTextBoxItem(props: ItemProps) {
  const { label, serviceType, checkedList, vocText, onPress, onOpenBottomSheet } = props;
  const { adjustScale, basePadding } = useKVStyles();
  const isChecked = checkedList.includes(serviceType);
  return (
    <View style={{ paddingHorizontal: basePadding, paddingVertical: adjustScale(14), gap: adjustScale(14) }}>
      <KVCheckBox text={label} checked={isChecked} onCheck={() => onPress(serviceType)} />
      {isChecked && (
        <View>
          <TextBoxItem
            text={vocText}
            placeholder={PLACEHOLDER}
            maxTextLength={MAX_LENGTH}
            onPress={onOpenBottomSheet}
          />
        </View>
      )}
    </View>
  );
}

/** The services that have disappointed the user, each with an opinion. */
export default function GNBUserDeactivationDisappointmentScreen({
  route,
}: ScreenProps<'GNBUserDeactivationDisappointment'>) {
  const { reasonId } = route.params;
  const [checkedList, setCheckedList] = useState<ServiceType[]>([]);
  const [opinions, setOpinions] = useState<Opinions>({});
  /** The service whose opinion is open in the sheet. */
  const [editedService, setEditedService] = useState<ServiceType>();

  const toggle = (serviceType: ServiceType) =>
    setCheckedList((list) =>
      list.includes(serviceType) ? list.filter((checkedType) => checkedType !== serviceType) : [...list, serviceType],
    );
  return (
    <SubScreenView>
      <ScrollView>
        <PageTitle title="어떤 부분이 아쉬웠나요?" />
        {SERVICES.map(({ serviceType, title }) => (
          <CheckboxWithTextBoxItem
            key={serviceType}
            label={title}
            serviceType={serviceType}
            checkedList={checkedList}
            vocText={opinions[serviceType] ?? ''}
            onPress={toggle}
            onOpenBottomSheet={() => setEditedService(serviceType)}
          />
        ))}
      </ScrollView>
      <KVButton
        text="다음"
        disabled={checkedList.length === 0}
        onPress={() => push('GNBUserDeactivationSubmit', { reasonId, reasonDetail: reasonDetailOf(opinions) })}
      />
      <OpinionSheet
        visible={editedService !== undefined}
        textValue={(editedService && opinions[editedService]) ?? ''}
        placeholder={PLACEHOLDER}
        maxTextLength={MAX_LENGTH}
        onChangeText={(text) =>
          editedService && setOpinions((previousOpinions) => ({ ...previousOpinions, [editedService]: text }))
        }
        onClose={() => setEditedService(undefined)}
      />
    </SubScreenView>
  );
}
