import { RecoveryRewardDialog } from './RecoveryRewardDialog';

/** The same while the recycling window is closed, as after automatic recycling. */
export class RecoveryGainDialog extends RecoveryRewardDialog {}
