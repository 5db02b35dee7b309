import { useState } from 'react';
import { settings } from '@/core/settings';
import { FullScreenModal, ResultNotificationLayout } from '@/design-system/ui-kit';
import { KVWebView } from '@/features/menu/shared';
import { QuickConsultingForm } from './QuickConsultingForm';
import { useQuickConsultingForm } from './useQuickConsultingForm';

/** Asks for a call: the form, its privacy notice and the confirmation. */
export default function QuickConsultingFormSheet({ onClose }: { onClose: () => void }) {
  const form = useQuickConsultingForm();
  const [isPolicyShown, setPolicyShown] = useState(false);
  if (isPolicyShown) {
    return (
      <FullScreenModal visible onPressGoBack={() => setPolicyShown(false)}>
        <KVWebView uri={settings.QUICK_CONSULTING_PRIVACY_URL} hasLoading={false} style={{ flex: 1 }} />
      </FullScreenModal>
    );
  }
  if (form.isCompleted) {
    return (
      <FullScreenModal visible onBack={onClose} contentContainerStyle={{ paddingHorizontal: 20 }}>
        <ResultNotificationLayout
          type="success"
          title="상담 신청을 완료했어요"
          description={'신차 구매 전문가가 확인 후 빠르게 연락드려요\n(상담 운영 : 평일 09:00~18:00)'}
          buttonList={[{ text: '확인', onPress: onClose }]}
        />
      </FullScreenModal>
    );
  }
  return (
    <FullScreenModal visible onClose={onClose}>
      <QuickConsultingForm form={form} onOpenPolicy={() => setPolicyShown(true)} />
    </FullScreenModal>
  );
}
