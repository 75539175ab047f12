/** What the accelerator's API answers itself; everything else belongs to the community's. */
const accPaths = new Set([
  '/account/acc_info/',
  '/account/info/',
  '/account/brimlo_proxy_login/',
  '/test/pgTest',
  '/test/mongoTest3',
  '/test/redisTest',
  '/test/ginTest',
  '/test/test_qq_ip_geo',
  '/test/ping2',
  '/test/rongduan',
  ...`
mobile_node_list/ mobile/get_domain_and_route/ mobile/upload_game_server_route/
mobile/remove_used_game/ mobile/feedback/type/ mobile/feedback/post/ mobile/feedback/upload_log/
mobile/upload_user_info/ mobile/stop_acc/ mobile/get_one_game_info/ mobile/get_user_vip_info/
mobile/get_translate_list/ mobile/get_game_list/ mobile/get_used_game_list/ mobile/search_game/
mobile/get_local_game_list/ mobile/search_game_v2/ mobile/get_recommend_list_large/
mobile/get_game_info/ mobile/faq/center/ mobile/faq/list/ mobile/faq/detail/ mobile/faq/search/
mobile/faq/support/ mobile/faq/home/page/ mobile/faq/list/page/ mobile/faq/detail/page/
mobile/hot_search_keyword/ mobile/get_cdn_url_auth/ mobile/feedback/list/
mobile/feedback/update_state/ upload_user_use_time/ process_dead/ upload_exceed_bw_user/
switch_proxy_server/ ips_down/ check_public_ip/ upload_server_gost_info/ get_server_init_conf/
get_ping_ips/ get_my_public_ip/ get_user_vip_left_sec/ is_pkey_legal_v2/
upload_gost_tcp_bw_per_game/ get_domain_list_for_gost/ get_all_route_table/
get_exclude_domain_list_for_gost/ get_game_route_table_version/ get_domain_list_version/
get_domain_list_for_game/ upload_abroad_net_status/ get_domain_file_md5/ http_proxy_user_info/
http_proxy_upload_info/ get_region_ips/ upload_server_nstat/ get_aes_key/
get_reverse_certificate/ get_domain_path_rule/ gost/task/list/ gost/ping/upload/
upload_rate_limit_event/ gost/upload/datagram/stat get_ip_region_code/ upload_mtu/ upload_rtt/
upload_failed_domain/ upload_domain_and_ip/ get_random_ips/ upload_over_time_port/
upload_over_bw_port/ upload_stop_kcp_result/ hardware/info/ hardware/report/
hardware/usage_per_game/ used_game_list_for_pc/ get_game_info_for_pc/
get_console_game_list_for_pc/ get_acc_message/ get_acc_message_has_new/ add_favorite_game/
remove_favorite_game/ get_other_accs/ feedback/post/ feedback/list/ feedback/type/
feedback/update_state/ feedback/check_new_msg/ store_client_info/ get_virus_list/
get_strategy_list/ ads_click_report/ get_cert/ get_path_sign/ get_user_vip_info/
check_node_result/ get_user_charge_history/ upload_game_server_ip/ upload_all_game_server_ip/
get_cn_route/ get_game_regname_list/ get_game_list_by_id/ get_game_servers/ get_coupon_list/
get_charge_price/ free_coupon_list/ get_coupon_vip/ get_coupon/ top_game/
upload_diff_udp_socket_info/ get_translate_list/ free_region_lock_game/ search_region_lock_game/
upload/datagram/stat upload_event chat/hardware/report/ all_game_list_for_pc/
get_no_show_game_list/ get_deposit_type/ verify_pkey/ verify_pkey_v2/ verify_pkey_v3/
pc_has_new_version/ search_game/ hardware/hardware_performance_board/ more_content/
gin/public_ip/ repair_config/ client_config/ maidian/ upload_packet_loss/ toolbox_switch/
toolbox_tips/ get_upload_dump_file_credential/ check_dump_md5_exist/ start_acc_options/
twitch_client_info/ twitch_persisted_query/ twitch_spade_url upload_kcp_snmp_log/
upload_qos_status/ upload_ip_bw_info/ upload_pkt_chan_unhealthy_status/ edge_servers/
upload_edge_ping_info/ get_upload_credential/ apex/predator/ apex/rank_distrib/
apex/map_rotation/ apex/legend_trend/ upload_isp/ upload_new_exe invite/bind_info/ invite/bonus/
acc_duration/ confirm_id/ upload_handshake_failed_domain/ upload_tcp_direct_domain/ upload_ip/
proxy_node_list/ get_abroad_node_list/ overlay/version/check upload_session_info invite/bind/
acc_pop_up/ get_upload_client_log_credential/ upload_acc_launch_time_info/
plugin/latest_version/ plugin/get_file_path/ web/get_support_game_list/ web/get_activity_list/
web/get_poster_list/ get_proxy_charge_meal/ get_acc_baike/ get_acc_baike_detail/
praise_acc_baike/ search_acc_post/ get_latest_versions/ get_backlinks/ share_page/get/
web/feedback/post/ web/feedback/list/ web/feedback/type/ web/feedback/update_state/
web/feedback/check_new_msg/ year_report/data year_report/bonus
deadlock_bot_upload_removed_friends/ prometheus/alertmanager/ backend/datagram/stat/line/data/`
    .trim()
    .split(/\s+/)
    .map((path) => `/proxy/${path}`),
])

/** A closing "/" makes a difference. */
export function isAccPath(path: string): boolean {
  // Compares the whole path, without prefixes or patterns, so callers pass a pathname without its
  // query. The entry "get_charge_price/" is stored as "/proxy/get_charge_price/": that path is
  // found, while "/proxy/get_charge_price" is not. The reverse holds for entries written without a
  // closing "/", such as "upload_event". A new path under /proxy/ goes into the long text without
  // that prefix, set apart by white space; others go above it in full. The trim there matters, as
  // the line break at the start would otherwise yield an empty entry and make "/proxy/" itself a
  // match.
  return accPaths.has(path)
}
