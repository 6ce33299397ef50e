/** Steps of the start that belong to visits in stores. */
export { initializeStorePickingMiddleware } from "./initializeStorePickingMiddleware";
export { initializeStorePickingGeofenceMiddleware } from "./visit/geofences";
