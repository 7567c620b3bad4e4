/*
 * Gallery scenes for the three prompts that call for help. Most hand the window a ready entry
 * through `UIData`, in the shape that its class reads: an entry with `dataType` for `AssistTip`, a
 * bare number for `AssistTip2`, and an end time with data for `AssistTip3`.
 */
import { DateUtil } from '#core/DateUtil';
import { gd } from '#core/gd';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { UIData } from '#core/UIData';
import { receive, windowScene } from '#main/gallery';
import { Long } from '#net/messages/Long';

const [PALACE, LIFE] = [20, 90_000];
/**
 * Read once when the module loads, so the calls point to the map that was current then.
 */
const at = { x: 20, y: 20, mapId: gd.map.curMapId };

export default windowScene('AssistTip', {
    guild: () => {
        const call = { recordId: Long.from(1), seekerId: Long.from(2), seekerName: '马云禄', time: 0, ...at };
        // Sends the call as a server message as well, before the same record is shown directly.
        receive(23110, call);
        uim.show(UIType.AssistTip, new UIData({ dataType: 0, data: call, endTime: 0 }));
    },
    camp: () => {
        const data = { rid: Long.from(2), roleName: '陈应', zhenYing: 1, ...at };
        uim.show(UIType.AssistTip, new UIData({ dataType: 2, data, endTime: 0 }));
    },
    knockout: () => void uim.show(UIType.AssistTip, new UIData({ dataType: 3, data: 160158, endTime: 0 })),
    'for the palace': () => void uim.show(UIType.AssistTip2, new UIData(PALACE)),
    'of the camp': () => {
        const data = { rid: Long.from(2), roleName: '徐庶', zhenYing: 1, ...at };
        // `AssistTip3` counts down to this moment, so it must lie ahead of the server's time, or
        // the prompt closes at once.
        uim.show(UIType.AssistTip3, new UIData({ endTime: DateUtil.serverNow() + LIFE, data }));
    },
});
