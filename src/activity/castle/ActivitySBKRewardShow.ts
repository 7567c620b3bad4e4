import { globalText } from '#core/globalValue';
import { skinned } from '#kit/skins/skinned';
import { PopUpBase } from '#ui/PopUpBase';
import { things } from './spoils';

const [LOCAL, CROSS_SERVER] = [35401, 42893];

/** What winners and others get for a castle. `opd.data`: 0 for that of the own server. */
export class ActivitySBKRewardShow extends skinned(PopUpBase, 'ActivitySBKRewardShowSkin') {
    override myCreated(): void {
        super.myCreated();
        this.addAutoEventListener(this.closeUI, this.btn_sure);
    }

    override refr(): void {
        super.refr();
        const isLocal = Number(this.opd.data ?? 0) === 0;
        this.img_title.source = `word_sbk_title_${isLocal ? 1 : 2}`;
        const [first = '', second = ''] = globalText(isLocal ? LOCAL : CROSS_SERVER).split(isLocal ? '&' : '|');
        // of the own server's castle, the others' rewards come first, and things have no counts
        this.firstList.items = isLocal ? single(second) : things(first);
        this.otherList.items = isLocal ? single(first) : things(second);
    }
}

const single = (list: string) => things(list.split('#').join('&'));
