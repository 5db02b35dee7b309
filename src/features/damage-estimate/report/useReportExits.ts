import { useEffect, useState } from 'react';
import { closeAllScreens, push } from '@/core/navigation';
import { openWhenReady } from '@/core/openWhenReady';
import { useKVPermissions } from '@/design-system/useKVPermissions';
import { customizeRoutes } from '@/gates/resets';
import { passGates } from '@/gates/shortcuts/passGates';
import { ShortcutScreenList } from '@/gates/shortcuts/shortcutScreenList';
import { getFeedbackStatus } from '../inspectionWrites';

const REPAIR_SHOPS = { screen: 'home', category: '정비소' };

/** What the buttons do that leave a report. A user who has not rated the service yet gets the rating form too. */
export function useReportExits(estimationId: string) {
  const asking = useKVPermissions();
  const [hasRated, setHasRated] = useState(false);
  useEffect(() => {
    let isHere = true;
    getFeedbackStatus().then(
      (hasFeedback) => isHere && setHasRated(hasFeedback),
      () => {},
    );
    return () => {
      isHere = false;
    };
  }, []);

  const close = () => {
    closeAllScreens();
    if (!hasRated) push('VehicleInspectFeedback', { estimationId });
  };

  const recommend = () => {
    if (!hasRated) {
      // No question for permission here: the map asks for the position itself, and shows shops without it too.
      return customizeRoutes([
        { name: 'SearchNearbyServicScreen', params: REPAIR_SHOPS },
        { name: 'VehicleInspectFeedback', params: { estimationId } },
      ]);
    }
    return openWhenReady(async (isWanted) => {
      const { NearbyService } = ShortcutScreenList;
      if (NearbyService && (await passGates(NearbyService, isWanted, asking))) {
        push('SearchNearbyServicScreen', REPAIR_SHOPS);
      }
    });
  };
  return { close, recommend, notice: asking };
}
