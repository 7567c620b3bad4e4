import { receive, windowScene } from '#main/gallery';

const reward = (itemId: number, count: number) => ({ itemId, count });

export default windowScene('CangBaoTu', {
    spot: () => receive(106002, { deliverId: 131, x: 42, y: 17 }),
    rewards: () => receive(106003, [reward(499, 300), reward(2002, 5), reward(1002, 3), reward(499, 200)]),
});
