import { useQuery } from '@tanstack/react-query';
import { closeAllScreens, push } from '@/core/navigation';
import { openWhenReady } from '@/core/openWhenReady';
import { useKVPermissions } from '@/design-system/useKVPermissions';
import { customizeRoutes } from '@/gates/resets';
import { passGates } from '@/gates/shortcuts/passGates';
import { ShortcutScreenList } from '@/gates/shortcuts/shortcutScreenList';
import { feedbackStatusQuery } from '../inspectionWrites';

const REPAIR_SHOP_PARAMS = { screen: 'home', category: '정비소' };

/**
 * For the two buttons that leave a report. If the user has not rated the service yet, they also open the rating form.
 */
export function useReportExits(estimationId: string) {
  const permissionPrompts = useKVPermissions();
  // As long as it is not known whether the user has rated, the form opens.
  const isUnrated = !useQuery(feedbackStatusQuery).data;

  const closeReport = () => {
    closeAllScreens();
    if (isUnrated) push('VehicleInspectFeedback', { estimationId });
  };

  const openRepairShops = () => {
    if (isUnrated) {
      // No gates here, unlike below: a refused permission would keep the rating form from opening too. The map itself
      // asks for the position, and shows repair shops without it.
      return customizeRoutes([
        { name: 'SearchNearbyServicScreen', params: REPAIR_SHOP_PARAMS },
        { name: 'VehicleInspectFeedback', params: { estimationId } },
      ]);
    }
    return openWhenReady(async (isWanted) => {
      const { NearbyService } = ShortcutScreenList;
      if (NearbyService && (await passGates(NearbyService, isWanted, permissionPrompts))) {
        push('SearchNearbyServicScreen', REPAIR_SHOP_PARAMS);
      }
    });
  };
  return { closeReport, openRepairShops, permissionPrompts };
}
