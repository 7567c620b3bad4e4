/*
 * Grants the challenge privilege when its product is paid for, and reports the product as owned
 * while the role's challenge carries the flag.
 */
import { feature } from '../../game/feature';
import { PRIVILEGE } from './content';

export default feature({
    owns: ({ role }, product) => product === PRIVILEGE && role.challenge?.privilege === true,
    paid(server, player, product) {
        if (product === PRIVILEGE) server.challenge.grant(player);
    },
});
