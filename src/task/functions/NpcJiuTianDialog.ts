import { Lang } from '#core/Lang';
import { JiutianModel } from '#net/messages/groups/JiutianModel';
import { closeTalk } from './FunctionTalk';
import { NpcBestSword } from './NpcBestSword';
import { NpcCommonRender, type Offer } from './NpcCommonRender';

class NpcJiuTianRender extends NpcCommonRender {
    override touchevt(): void {
        JiutianModel.ins().send1(0);
        closeTalk();
    }
}

/** The talk before the nine heavens. */
export class NpcJiuTianDialog extends NpcBestSword {
    protected override readonly renderer = NpcJiuTianRender;

    protected override offersOf(): Offer[] {
        return [{ showName: Lang.get('千里走单骑') }];
    }
}
