import { testRequests } from '../../../test/requests';
import { drivingAgentApi } from './drivingAgentApi';

/** For calls that pass on whatever fields they get. */
const anyFields = { some: 'fields' };
const request = (method: string, path: string) => `drivingAgentBaseApi ${method} /v2/driving-agent/${path}`;
const trip = { startLatitude: 37.5, startAddress: '학동로 70', stop1Latitude: undefined, endLatitude: 37.4 };

// For each call: its arguments, the request that it must send, and the body of that request.
testRequests(
  { drivingAgentApi },
  {
    drivingAgentApi: {
      getDrivingAgentRecentSearchKeyword: [[], request('GET', 'search-keywords')],
      postDrivingAgentRecentSearchKeyword: [[anyFields], request('POST', 'search-keywords'), anyFields],
      deleteDrivingAgentRecentSearchKeyword: [['a/b'], request('DELETE', 'search-keywords/a%2Fb')],
      getDrivingAgentFavoritePlace: [
        [['HOME', 'OFFICE']],
        request('GET', 'search-keywords/favorite?placeTypes=HOME&placeTypes=OFFICE'),
      ],
      toggleDrivingAgentFavoritePlace: [['a'], request('PUT', 'search-keywords/favorite/a')],
      postDrivingAgentFavoritePlace: [[anyFields], request('POST', 'search-keywords/favorite'), anyFields],
      deleteDrivingAgentFavoritePlace: [['a'], request('DELETE', 'search-keywords/a')],
      getDrivingAgentStandardPrice: [
        [trip],
        request('GET', 'calls/standard-prices?startLatitude=37.5&startAddress=학동로 70&endLatitude=37.4'),
      ],
      postDrivingAgentStartCall: [[anyFields], request('POST', 'calls'), anyFields],
      postDrivingAgentCancelCall: [['c1'], request('POST', 'calls/cancel'), { callId: 'c1' }],
      changeDrivingAgentCallPrice: [[anyFields], request('PATCH', 'calls/price'), anyFields],
      getDrivingAgentCallStatus: [[], request('GET', 'calls/latest/status')],
      postDrivingAgentRegisterUser: [[anyFields], request('POST', 'auth/registration'), anyFields],
      getDrivingAgentAuthData: [[], request('GET', 'auth')],
      getDrivingAgentTermsData: [[], request('GET', 'auth/terms')],
      postDrivingAgentRetryPayment: [[{ callId: 'c1' }], request('POST', 'payments/calls/c1/retry'), {}],
      getUsageList: [[{ page: 0, size: 20 }], request('GET', 'calls?page=0&size=20')],
      getUsageDetail: [['c1'], request('GET', 'calls/c1')],
      getRecentCallLocationList: [[{ locationType: 'ARRIVAL', limit: 3 }], request('GET', 'locations/ARRIVAL?limit=3')],
      resetCallRestriction: [['EXPIRATION'], request('PATCH', 'restrictions/EXPIRATION')],
    },
  },
);
