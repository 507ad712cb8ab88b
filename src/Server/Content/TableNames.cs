/*
 * Relates row classes to the names of their tables: Of works out the key for one class, and
 * InFiles lists the keys that belong in the master files. The list is one block of text split at
 * white space, so names may be wrapped and regrouped freely, but a missing space would fuse two of
 * them into one. The two members don't check each other. A new row class gets a key from Of
 * without any entry here, yet it only counts as a table of the files once its name is in the list
 * as well; StoryMaster, for instance, gives story_masters, which isn't listed.
 */
using System.Text.Json;

namespace Tarvo.Server.Content;

/// <summary>The keys of the master tables. A table is named after its rows, with three exceptions.</summary>
public static class TableNames
{
    /// <summary>Every table in the master files. Gachas, shops, payments and story texts are sent in answers.</summary>
    public static readonly IReadOnlyList<string> InFiles =
    [
        .. """
            player_level_status_masters title_masters icon_frame_masters profile_background_masters logo_masters emblem_masters
            unit_masters unit_level_status_masters unit_level_required_item_masters unit_attainment_status_masters
            unit_attainment_reward_item_masters unit_attainment_required_item_masters unit_evolution_reward_item_masters
            unit_evolution_required_item_masters unit_evolution_status_masters unit_battle_in_animation_masters
            unit_battle_out_animation_masters unit_battle_result_animation_masters unit_normal_ability_masters
            unit_normal_ability_required_item_masters unit_special_ability_masters unit_special_ability_required_item_masters
            unit_attribute_masters unit_attribute_effectiveness_masters equipment_masters equipment_status_masters
            equipment_required_item_masters item_masters seal_masters seal_level_status_masters seal_level_required_item_masters
            seal_level_reward_item_masters seal_limit_break_status_masters seal_limit_break_required_item_masters seal_tag_masters
            seal_book_volume_masters seal_book_order_masters gain_effect_masters tag_masters enemy_pattern_masters
            enemy_unit_masters enemy_group_masters enemy_group_member_masters active_ability_masters active_ability_effect_masters
            active_ability_transform_masters buff_masters passive_ability_masters passive_ability_effect_masters
            passive_ability_tag_masters quest_masters quest_group_masters quest_category_masters quest_pick_up_masters
            quest_required_item_masters quest_drop_item_masters quest_clear_reward_masters quest_mission_masters
            quest_mission_group_masters contents_quest_extend_masters quest_release_condition_masters
            quest_group_release_condition_masters quest_stage_masters quest_stage_content_masters quest_stage_reward_masters
            quest_map_effect_masters quest_map_effect_condition_masters quest_map_contents_masters quest_rule_masters
            quest_group_achievement_masters quest_group_achievement_reward_masters regular_masters regular_section_masters
            regular_contents_masters event_masters event_section_masters event_contents_masters event_effect_group_masters
            event_effect_unit_masters event_effect_seal_masters event_battle_effect_table_masters
            event_effect_target_quest_group_masters event_effect_quest_group_masters event_drop_effect_table_masters
            event_effect_target_item_masters event_effect_item_masters contents_point_masters contents_point_item_masters
            contents_point_reward_masters contents_ranking_masters contents_ranking_border_masters
            contents_ranking_reward_item_masters stamp_masters mission_masters mission_category_masters mission_reward_item_masters
            mission_panel_group_masters mission_panel_masters collection_level_masters collection_level_reward_item_masters
            filter_masters filter_attribute_masters login_bonus_masters login_bonus_schedule_masters login_bonus_reward_item_masters
            login_bonus_condition_masters subscription_masters subscription_reward_item_masters tips_masters story_condition_masters
            bgm_masters reverse_lookup_masters home_background_masters home_button_masters scene_navigator_masters
            navigator_comment_masters login_movie_masters battle_pass_masters battle_pass_course_masters battle_pass_level_masters
            battle_pass_reward_item_masters tutorial_navigator_masters tutorial_navigator_scene_masters tutorial_scene_data_masters
            quest_revised_status_masters tower_masters tower_quest_table_masters tower_quest_group_masters
            tower_reward_pick_up_masters quest_list_balloon_masters all_out_battle_masters all_out_battle_quest_masters
            all_out_battle_setting_masters bond_masters bond_level_masters bond_level_required_masters bond_status_masters
            bond_dialog_masters item_box_masters item_box_reward_masters item_box_reward_item_masters campaign_masters
            campaign_content_masters perk_level_masters perk_rarity_masters tournament_masters tournament_enemy_level_boost_masters
            tournament_quest_table_masters mini_game_masters journey_masters journey_bonus_unit_masters
            journey_success_condition_masters journey_drop_item_masters journey_mascot_serif_masters
            """.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries),
    ];

    /// <summary>
    /// Turns the class name into snake case and appends an s, so StoryConditionMaster becomes
    /// story_condition_masters. The two seal classes are caught first because the rule would give
    /// seal_volume_masters and seal_order_masters, without the book that their keys in InFiles
    /// contain. Renaming a row class therefore renames its table, unless the class is one of these
    /// two. Only the simple name counts, not the namespace, so two classes of the same name would
    /// share a key. The result isn't looked up anywhere: a type that is no row also gets a name,
    /// and a wrong one shows only where the key is used.
    /// </summary>
    public static string Of(Type row) =>
        row == typeof(SealVolumeMaster) ? "seal_book_volume_masters"
        : row == typeof(SealOrderMaster) ? "seal_book_order_masters"
        : JsonNamingPolicy.SnakeCaseLower.ConvertName(row.Name) + "s";
}
