/*
 * Answers the use of either token by handing the people to be called to call; the guild's token
 * needs a right first, the team's none.
 */
import { feature } from '../../game/feature';
import { call } from '../../game/people/calls';
import { GUILD_CALL, TEAM_CALL } from './content';

const [BY_GUILD, BY_TEAM] = [73022, 73038] as const;

export default feature({
    uses: {
        [TEAM_CALL](server, player) {
            // Without a team the list is empty. Number makes the outcome a count, as the 0 after a
            // refusal is.
            return Number(call(server, player, server.teams.of(player)?.members ?? [], BY_TEAM));
        },
        [GUILD_CALL](server, player) {
            const guild = server.guilds.of(player.role);
            if (guild && server.guilds.mayCall(player.role)) {
                return Number(call(server, player, server.guilds.members(guild), BY_GUILD));
            }
            player.session.refuse('你没有召集行会成员的权限');
            return 0;
        },
    },
});
