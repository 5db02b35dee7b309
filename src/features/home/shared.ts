export { VehicleInspectRollingLogoImage } from './events/VehicleInspectRollingLogoImage';
