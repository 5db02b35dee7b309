import { type ActionEventRow, mixpanel } from '../columns';

/** The names are known outside the app, so they keep their spelling, such as "hitory". */
export const carManageEvents = {
  CARMANAGE_VIEW: mixpanel('view_carManage'),
  CLICK_CARMANAGE_MILEAGE_INPUT: mixpanel('click_carManage_mileage_input'),
  MILEAGE_INPUT_VIEW: mixpanel('view_mileage_input'),
  CLICK_CARMANAGE_MILEAGE_HISTORY: mixpanel('click_carManage_mileage_history'),
  CARMANAGE_MILEAGE_HISTORY_VIEW: mixpanel('view_carManage_mileage_hitory'),
  CLICK_MILEAGE_INPUT_COMPLETE: mixpanel('click_mileage_input_complete'),
  CLICK_CARMANAGE_MAINTENANCE_LIST: mixpanel('click_carManage_maintenance_list'),
  MAINTENANCE_LIST_VIEW: mixpanel('view_maintenance_list'),
  CLICK_CARMANAGE_INSURANCE: mixpanel('click_carMange_insurance'),
  CLICK_CARMANAGE_VISITWASH: mixpanel('click_carManage_visitWash'),
  CLICK_CARMANAGE_AI_MAINTENANCE: mixpanel('click_carManage_aiMaintenance'),
  CLICK_CARMANAGE_CARDISPOSAL: mixpanel('click_carManage_carDisposal'),
  CLICK_CARMANAGE_NEARBYSEARCH: mixpanel('click_carManage_nearbySearch'),
  CLICK_CARMANAGE_SPENDINGRECORDS_INPUT: mixpanel('click_carManage_spendingRecords_input'),
  CLICK_CARMANAGE_SPENDINGRECORDS_HISTORY: mixpanel('click_carManage_spendingRecords_history'),
  VIEW_SPENDINGRECORDS_HISTORY: mixpanel('view_spendingRecords_history'),
  CLICK_SPENDINGRECORDS_INPUT_COMPLETE: mixpanel('click_spendingRecords_input_complete'),
  AUTO_SPENDINGRECORDS_INPUT_COMPLETE: mixpanel('auto_spendingRecords_input_complete'),
} satisfies Record<string, ActionEventRow>;
