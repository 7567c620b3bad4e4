import { leaveWindow } from '#ui/travelFrom';

/** Leaves the window of an activity, which would cover the place that it leads to. */
export const leaveActivities = (): void => leaveWindow();
