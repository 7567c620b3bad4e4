import { BagEquipRender } from '#ui/slots/BagEquipRender';
import { ActivityLuckDial } from './ActivityLuckDial';

/** A wheel whose prizes have no stamp. */
export class ActivityLuckDial2 extends ActivityLuckDial {
    protected override readonly cell = BagEquipRender;
}
