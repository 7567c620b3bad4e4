import { skinned } from '#kit/skins/skinned';
import { LoginDayCell } from './LoginDayCell';

/** The seventh day, larger than the others. */
export class ActivitySevendayLoginItem7 extends skinned(LoginDayCell, 'ActivitySevendayLoginItem7Skin') {}
