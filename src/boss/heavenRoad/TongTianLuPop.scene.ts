/*
 * Sets up the named states in which the windows of the road can be shown. The tower and reward
 * states feed in message 235004 before they open a window, so its first drawing has the data; the
 * result states pass theirs in UIData.
 */
import { gd } from '#core/gd';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { UIData } from '#core/UIData';
import { receive, windowScene } from '#main/gallery';

/**
 * The underscore keeps the imported receive function within reach inside.
 */
const open =
    (configId: number, yestConfigId: number, receive_ = 0) =>
    (): void => {
        receive(235004, { configId, yestConfigId, receive: receive_ });
        gd.player.level = 9;
        uim.show(UIType.TongTianLuPop);
    };
const dialog = (openType: number) => (): void => {
    receive(235004, { configId: 100_012, yestConfigId: 100_008, receive: 0 });
    uim.show(UIType.TongTianLuDialog, new UIData({ openType }));
};
const result = (success: number) => (): void =>
    void uim.show(UIType.TongTianLuResultPop, new UIData({ configId: 100_004, success }));

export default windowScene('TongTianLuPop', {
    'first floor': open(0, 0),
    'on the way': open(100_012, 100_010),
    'below the top': open(100_028, 100_026, 1),
    'the top is passed': open(100_030, 100_030, 1),
    'rewards of floors': dialog(0),
    'rewards of days': dialog(1),
    passed: result(1),
    failed: result(0),
});
