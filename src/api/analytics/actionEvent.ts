import { accountEvents } from './events/account';
import { buyCarHomeEvents } from './events/buyCarHome';
import { carManageEvents } from './events/carManage';
import { contentsEvents } from './events/contents';
import { homeEvents } from './events/home';
import { insuranceEvents } from './events/insurance';
import { menuEvents } from './events/menu';
import { myCarEvents } from './events/myCar';
import { newCarEvents } from './events/newCar';

/** All events of the app. Banners may name any of them, also those that no screen sends. */
export const actionEvent = {
  ...accountEvents,
  ...homeEvents,
  ...menuEvents,
  ...contentsEvents,
  ...myCarEvents,
  ...carManageEvents,
  ...insuranceEvents,
  ...newCarEvents,
  ...buyCarHomeEvents,
};

export type ActionEventKey = keyof typeof actionEvent;
