/*
 * Shows a guide of one step that points at the close button of the help window. The guide is ended
 * on disposal, which cancels its timer and takes its overlay away.
 */
import { cm } from '#core/cm';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { row } from '#core/tables/Row';
import { windowScene } from '#main/gallery';
import { GuideManager } from './GuideManager';

export default windowScene('Guide', {
    'a step': place => {
        const step = { uiType: UIType.HelpDescPop, target: 'btn_close', text: '看完规则后，点击这里关闭窗口。' };
        cm.guideStepCfg[1] = [row('guideStepCfg', step)];
        uim.show(UIType.HelpDescPop);
        const guides = new GuideManager();
        guides.active(1);
        place.onDispose(() => guides.deleteLastlGuide());
    },
});
