import { testRequests } from '../../../test/requests';
import { kavrinApi } from '../kavrinApi';

const { drivingRecords, expenseRecords, repairRecords } = kavrinApi;

/** For calls that pass on whatever fields they get. */
const anyFields = { some: 'fields' };

// For each call: its arguments, the request that it must send, and the body of that request. The back end writes some
// paths with capital letters and others without.
testRequests(
  { drivingRecords, expenseRecords, repairRecords },
  {
    drivingRecords: {
      getDrivingRecords: [[{ vehicle_id: 3 }], 'driverBaseApi GET /v1/driver/drivinglog?per_page=9999&vehicle_id=3'],
      getPossibleDriving: [[anyFields], 'driverBaseApi GET /v1/driver/drivingLog/possible?some=fields'],
      getPossibleExceptTodayDriving: [
        [anyFields],
        'driverBaseApi GET /v1/driver/drivingLog/possibleExceptToday?some=fields',
      ],
      postDrivingRecords: [[anyFields], 'driverBaseApi POST /v1/driver/drivinglog', anyFields],
      putDrivingRecords: [[anyFields], 'driverBaseApi PUT /v1/driver/drivinglog', anyFields],
      deleteDrivingRecords: [[anyFields], 'driverBaseApi DELETE /v1/driver/drivinglog', anyFields],
    },
    expenseRecords: {
      getExpenseRecords: [[anyFields], 'driverBaseApi GET /v1/driver/expenditurelog?per_page=999&some=fields'],
      postExpenseRecords: [[anyFields], 'driverBaseApi POST /v1/driver/bulk/expenditurelog', anyFields],
      putExpenseRecords: [[anyFields], 'driverBaseApi PUT /v1/driver/bulk/expenditurelog', anyFields],
      deleteExpenseRecords: [[anyFields], 'driverBaseApi DELETE /v1/driver/bulk/expenditurelog', anyFields],
    },
    repairRecords: {
      getRepairRecords: [[{ vehicleId: 3 }], 'driverBaseApi GET /v1/driver/inspectionItem?vehicle_id=3'],
      getRepairDetailRecords: [
        [{ vehicleId: 3, vehicleInspectionItemId: 4 }],
        'driverBaseApi GET /v1/driver/inspectionItem/3/4',
      ],
      postRepairRecords: [[anyFields], 'driverBaseApi POST /v1/driver/inspectionItem', anyFields],
      putRepairRecords: [[anyFields], 'driverBaseApi PUT /v1/driver/inspectionItem', anyFields],
      putResetRepairRecords: [[anyFields], 'driverBaseApi PUT /v1/driver/inspectionItem/init', anyFields],
      deleteExpenseRecords: [[anyFields], 'driverBaseApi DELETE /v1/driver/inspectionItem', anyFields],
    },
  },
);
