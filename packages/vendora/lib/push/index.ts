export { default as PushNotification } from "./PushNotification";
export { default as PushNotificationController } from "./PushNotificationController";
