import { testRequests } from '../../../test/requests';
import { kavrinApi } from '../kavrinApi';

const { drivingRecords, expenseRecords, repairRecords } = kavrinApi;

const some = { some: 'fields' };

// The addresses are spelt as the back end spells them, with small and capital letters.
testRequests(
  { drivingRecords, expenseRecords, repairRecords },
  {
    drivingRecords: {
      getDrivingRecords: [[{ vehicle_id: 3 }], 'driverBaseApi GET /v1/driver/drivinglog?per_page=9999&vehicle_id=3'],
      getPossibleDriving: [[some], 'driverBaseApi GET /v1/driver/drivingLog/possible?some=fields'],
      getPossibleExceptTodayDriving: [
        [some],
        'driverBaseApi GET /v1/driver/drivingLog/possibleExceptToday?some=fields',
      ],
      postDrivingRecords: [[some], 'driverBaseApi POST /v1/driver/drivinglog', some],
      putDrivingRecords: [[some], 'driverBaseApi PUT /v1/driver/drivinglog', some],
      deleteDrivingRecords: [[some], 'driverBaseApi DELETE /v1/driver/drivinglog', some],
    },
    expenseRecords: {
      getExpenseRecords: [[some], 'driverBaseApi GET /v1/driver/expenditurelog?per_page=999&some=fields'],
      postExpenseRecords: [[some], 'driverBaseApi POST /v1/driver/bulk/expenditurelog', some],
      putExpenseRecords: [[some], 'driverBaseApi PUT /v1/driver/bulk/expenditurelog', some],
      deleteExpenseRecords: [[some], 'driverBaseApi DELETE /v1/driver/bulk/expenditurelog', some],
    },
    repairRecords: {
      getRepairRecords: [[{ vehicleId: 3 }], 'driverBaseApi GET /v1/driver/inspectionItem?vehicle_id=3'],
      getRepairDetailRecords: [
        [{ vehicleId: 3, vehicleInspectionItemId: 4 }],
        'driverBaseApi GET /v1/driver/inspectionItem/3/4',
      ],
      postRepairRecords: [[some], 'driverBaseApi POST /v1/driver/inspectionItem', some],
      putRepairRecords: [[some], 'driverBaseApi PUT /v1/driver/inspectionItem', some],
      putResetRepairRecords: [[some], 'driverBaseApi PUT /v1/driver/inspectionItem/init', some],
      deleteExpenseRecords: [[some], 'driverBaseApi DELETE /v1/driver/inspectionItem', some],
    },
  },
);
