import { testRequests } from '../../../test/requests';
import { kavrinApi } from '../kavrinApi';

const { drivingRecords, expenseRecords, repairRecords } = kavrinApi;

const some = { some: 'fields' };

testRequests(
  { drivingRecords, expenseRecords, repairRecords },
  {
    drivingRecords: {
      getDrivingRecords: [
        [{ vehicle_id: 3 }],
        'driverBaseApi GET /v1/driver/drivinglog?per_page=9999&vehicle_id=3',
        'body',
      ],
      getPossibleDriving: [[some], 'driverBaseApi GET /v1/driver/drivingLog/possible?some=fields', 'body'],
      getPossibleExceptTodayDriving: [
        [some],
        'driverBaseApi GET /v1/driver/drivingLog/possibleExceptToday?some=fields',
        'body',
      ],
      postDrivingRecords: [[some], 'driverBaseApi POST /v1/driver/drivinglog', 'payload', some],
      putDrivingRecords: [[some], 'driverBaseApi PUT /v1/driver/drivinglog', 'payload', some],
      deleteDrivingRecords: [[some], 'driverBaseApi DELETE /v1/driver/drivinglog', 'payload', some],
    },
    expenseRecords: {
      getExpenseRecords: [[some], 'driverBaseApi GET /v1/driver/expenditurelog?per_page=999&some=fields', 'body'],
      postExpenseRecords: [[some], 'driverBaseApi POST /v1/driver/bulk/expenditurelog', 'body', some],
      putExpenseRecords: [[some], 'driverBaseApi PUT /v1/driver/bulk/expenditurelog', 'body', some],
      deleteExpenseRecords: [[some], 'driverBaseApi DELETE /v1/driver/bulk/expenditurelog', 'body', some],
    },
    repairRecords: {
      getRepairRecords: [[{ vehicleId: 3 }], 'driverBaseApi GET /v1/driver/inspectionItem?vehicle_id=3', 'body'],
      getRepairDetailRecords: [
        [{ vehicleId: 3, vehicleInspectionItemId: 4 }],
        'driverBaseApi GET /v1/driver/inspectionItem/3/4',
        'body',
      ],
      postRepairRecords: [[some], 'driverBaseApi POST /v1/driver/inspectionItem', 'body', some],
      putRepairRecords: [[some], 'driverBaseApi PUT /v1/driver/inspectionItem', 'body', some],
      putResetRepairRecords: [[some], 'driverBaseApi PUT /v1/driver/inspectionItem/init', 'body', some],
      deleteExpenseRecords: [[some], 'driverBaseApi DELETE /v1/driver/inspectionItem', 'body', some],
    },
  },
);
