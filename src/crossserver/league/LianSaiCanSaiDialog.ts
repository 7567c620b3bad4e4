/*
 * Lists the names of the platforms from the config table and adds the one the player is on.
 */
import { cm } from '#core/cm';
import { Lang } from '#core/Lang';
import { Vars } from '#core/Vars';
import { skinned } from '#kit/skins/skinned';
import { PopUpBase } from '#ui/PopUpBase';

const BETWEEN = ' '.repeat(8);

/** Whose servers take part in the league. */
export class LianSaiCanSaiDialog extends skinned(PopUpBase, 'LianSaiCanSaiDialogSkin') {
    override refr(): void {
        super.refr();
        const platforms = Object.values(cm.dfpingtai);
        // Two names to a line: a break follows each odd index, so the second and the fourth name
        // end their lines. trimEnd then drops the padding after the last name.
        this.txt_desc.text = platforms
            .map(({ name }, at) => name + BETWEEN + (at % 2 ? '\n' : ''))
            .join('')
            .trimEnd();
        // The ids are numbers and === does not convert, hence Number.
        const own = platforms.find(({ id }) => id === Number(Vars.platform));
        this.txt_tips.text = own ? Lang.get('当前所在区服：') + own.name : '';
    }
}
