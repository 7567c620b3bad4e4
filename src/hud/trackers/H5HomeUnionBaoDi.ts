import { GridFactory } from '#core/GridFactory';
import { globalText } from '#core/globalValue';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { readNumbers } from '#core/text/lists';
import { skinned } from '#kit/skins/skinned';
import { UIBase } from '#ui/UIBase';
import { clockLine } from './clockLine';
import { closing } from './closing';

/** The setting of the prizes, and the text about the challenge. */
const [PRIZES, TEXT] = [43181, 2800];
const TIME = 246;

/** Follows the challenge of the guild's treasure ground. */
export class H5HomeUnionBaoDi extends skinned(UIBase, 'H5HomeUnionBaoDiSkin') {
    override refr(): void {
        super.refr();
        this.list_item.items = readNumbers(globalText(PRIZES)).map(id => GridFactory.createItemGridVo(id, null, 1));
        this.txt_info.runs = Html.toEle(Lang.getId(TEXT));
        clockLine(this, this.label_time, closing(), {
            before: '挑战剩余时间：',
            style: TIME,
            whole: true,
            after: '副本已结束',
        });
    }
}
