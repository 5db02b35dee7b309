import { useState } from 'react';
import { View } from 'react-native';
import { PRIVACY_AGREE_LIST } from '@/core/constants/texts';
import { KVText } from '../KVText';
import { PermissionNotice } from '../PermissionNotice';
import { AgreementSection } from '../ui-kit/AgreementSection';
import { Button } from '../ui-kit/Button';
import { useCheckBoxGroup } from '../ui-kit/useCheckBoxGroup';
import { useKVPermissions } from '../useKVPermissions';
import { Sample } from './Sample';

const MARKETING = [{ id: 'marketing', text: '마케팅 정보 수신 동의' }] as const;

export default function ConsentsPage() {
  const consulting = useCheckBoxGroup({ itemList: PRIVACY_AGREE_LIST });
  const marketing = useCheckBoxGroup({ itemList: MARKETING, initialValues: ['marketing'] });
  const { permissionRequired, closePermissionModal, ...permissions } = useKVPermissions();
  const [answer, setAnswer] = useState('');
  const requestPermission = async (key: 'CAMERA' | 'LOCATION' | 'ALBUM') => {
    const { name, status } = await permissions.requestPermission(key);
    setAnswer(`${name}: ${status}`);
    if (status === 'granted') return;
    permissions.setPermissionRequiredParams({
      visible: true,
      serviceName: '프로필 사진 설정을',
      permissionName: name,
    });
  };
  return (
    <View style={{ gap: 24 }}>
      <Sample name="AgreementSection, useCheckBoxGroup" isWide>
        <AgreementSection
          agreementList={PRIVACY_AGREE_LIST}
          checkedItemList={consulting.checkedItemList}
          isAllChecked={consulting.isAllChecked}
          onPressAgreement={consulting.handleCheck}
          onPressAllAgreement={consulting.handleCheckAll}
        />
        <View style={{ paddingHorizontal: 20 }}>
          <Button text="다음" disabled={!consulting.isRequiredAllChecked} />
        </View>
        <AgreementSection
          agreementList={MARKETING}
          checkedItemList={marketing.checkedItemList}
          onPressAgreement={marketing.handleCheck}
        />
      </Sample>
      <Sample name="useKVPermissions, PermissionNotice" isWide>
        <View style={{ paddingHorizontal: 20, gap: 8 }}>
          <Button text="카메라 권한" variant="outline-secondary" onPress={() => requestPermission('CAMERA')} />
          <Button text="위치 권한" variant="outline-secondary" onPress={() => requestPermission('LOCATION')} />
          <Button text="앨범 권한" variant="outline-secondary" onPress={() => requestPermission('ALBUM')} />
          <KVText b5>{answer}</KVText>
        </View>
      </Sample>
      <PermissionNotice permissionRequired={permissionRequired} closePermissionModal={closePermissionModal} />
    </View>
  );
}
