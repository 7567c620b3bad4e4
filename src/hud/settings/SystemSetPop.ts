import { Capability } from '#core/Capability';
import { js_gameVars } from '#core/settings';
import { PopCommon } from '#ui/PopCommon';
import { SystemSet_bh } from './SystemSet_bh';
import { SystemSet_jc } from './SystemSet_jc';
import { SystemSet_key } from './SystemSet_key';
import { SystemSet_sq } from './SystemSet_sq';
import { SystemSet_zd } from './SystemSet_zd';

/** Whether the game runs where there is no keyboard: in an app, or by fingers. */
const isPhone = (): boolean =>
    Boolean(Capability.mobileUI || js_gameVars.isAdroid || js_gameVars.isIOS || js_gameVars.isWX);

/** The settings. */
export class SystemSetPop extends PopCommon {
    protected override readonly tabs = [
        { title: '基础', page: SystemSet_jc },
        { title: '保护', page: SystemSet_bh },
        { title: '拾取', page: SystemSet_sq },
        isPhone() ? null : { title: '按键', page: SystemSet_key },
        { title: '战斗', page: SystemSet_zd },
    ];
}
