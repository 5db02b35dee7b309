import { type ActionEventRow, adjust, click, mixpanel, view } from '../columns';

/** The names are known outside the app, so they keep their spelling, such as "INPECTION". */
export const myCarEvents = {
  MY_CAR_MANAGE_START_CLICK: mixpanel('click_startCarManage'),
  MY_CAR_REGIST_MODAL_CLICK: click('modal_addcar'),
  MY_CAR_LIST_ADD_BUTTON_CLICK: click('carlist_add'),
  MY_CAR_REGIST_PLATE_NUMBER_INPUT_VIEW: view('addcar_number'),
  MY_CAR_REGIST_INPUT_PLATE_NUMBER_CLICK: click('addcar_number_input'),
  MY_CAR_REGIST_INPUT_OWNER_CLICK: click('addcar_owner_input'),
  MY_CAR_REGIST_INPUT_COMPANY_OWNER_CLICK: click('addcar_company_input'),
  MY_CAR_LOOK_UP_CAR_INFO_CLICK: { ...adjust, ...click('addcar_info_finish') },
  MY_CAR_REGIST_MANUAL_START_CLICK: click('addcar_manual'),
  MY_CAR_REGIST_MANUAL_BUTTON_CLICK: click('addcar_manual_done'),
  MY_CAR_REGIST_MANUAL_PLATE_NUMBER_INPUT_CLICK: { ...adjust, ...click('modal_number_done') },
  MY_CAR_REGIST_MANUAL_PLATE_NUMBER_INPUT_CLOSE_CLICK: click('modal_number_close'),
  MY_CAR_MANAGE_DRIVING_RECORD_VIEW: view('record'),
  MY_CAR_MANAGE_DRIVING_RECORD_CLICK: click('record_driving'),
  MY_CAR_MANAGE_EXPENDITURE_RECORD_CLICK: click('record_spent'),
  MY_CAR_MANAGE_INPECTION_LIST_CLICK: click('record_items'),
  MY_CAR_MANAGE_CAR_LIST_CLICK: click('record_carlist'),
  MY_CAR_MANAGE_ADD_DRIVING_RECORD_START_CLICK: { ...adjust, ...click('record_driving_add') },
  MY_CAR_MANAGE_ADD_EXPENDITURE_CLICK: click('record_spent_add'),
  MY_CAR_MANAGE_ADD_DRIVING_RECORD_CLICK: click('record_driving_done'),
  MY_CAR_MANAGE_ADD_OIL_EXPENDITURE_CLICK: { ...adjust, ...click('record_spent_done') },
  MY_CAR_MANAGE_ADD_ETC_EXPENDITURE_CLICK: { ...adjust, ...click('record_spent_done') },
  MY_CAR_MANAGE_ADD_INSPECTION_EXPENDITURE_CLICK: { ...adjust, ...click('record_spent_done') },
  MY_CAR_MANAGE_ADD_DRIVING_RECORD_VIEW: view('record_driving_input'),
  MY_CAR_MANAGE_ADD_EXPENDITURE_VIEW: view('record_spent_input'),

  CONNECTED_COMPLETE_HYUNDAI: adjust,
  CONNECTED_COMPLETE_KIA: adjust,
  CONNECTED_COMPLETE_GENESIS: adjust,
} satisfies Record<string, ActionEventRow>;
