/** The owner of a land block; without a role id, nobody. */
export class MapRoleInfo {
  rid = 0;
  nick = '';
  head = 2;
  company_level = 1;
  clan_id = 0;
  clan_name = '';
  clan_head = 1;
}
