/*
 * Shows the list of calls for help, once as it is and once with a short and a long message.
 */
import { gd } from '#core/gd';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { windowScene } from '#main/gallery';

const PLACE = '<font color="#4ce05a"><u>洛阳城外(32,41)</u></font>';
const CALLS = [
    `【关云长】在${PLACE}遭遇强敌，请求支援！`,
    `【燕人张翼德在此谁敢一战】的镖车在${PLACE}被劫，请附近的同袍速速前往支援，莫让贼人走脱！`,
];

export default windowScene('XiezhuDialog', {
    empty: () => void uim.show(UIType.XiezhuDialog),
    calls: () => {
        // Keys the calls by their position, 0 and 1, since the window reads the values of an
        // object, not an array.
        gd.chat.xiezhuInfo = Object.fromEntries(CALLS.map((chat, at) => [at, { time: 0, chat }]));
        uim.show(UIType.XiezhuDialog);
    },
});
