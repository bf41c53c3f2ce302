/** Whether `npm start` would leave the packages as they are. */
export function arePackagesInstalled(): boolean;
