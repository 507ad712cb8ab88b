/*
 * Lists the screens that Screens.Open makes known to a stage, walking the rows from top to bottom.
 * A row's group is found by its name or created at its first use, so Home creates Menu and
 * SealPictorialBook joins it. The code becomes the registered scene name and the title the
 * SceneName. A row whose code has no plan with parts gets the plain screen, while a plan whose
 * code has no row here isn't registered by that loop.
 */
using Mirel.MVRP;

namespace Tarvo.Shared;

/// <summary>
/// All screens with their group and the title that the player sees. Screens of one group share a scene and change quickly. Heavy or
/// separate ones have a group of their own and appear after the loading screen.
/// </summary>
static class ScreenTable
{
    /// <summary>
    /// Groups are matched by exact text, so the rows that share a scene take their name from here.
    /// </summary>
    const string Menu = "Menu";

    /// <summary>
    /// Each code stands here once, since every row adds a scene and registers its code. Titles may
    /// repeat, as for ElementQuestList and ElementQuest.
    /// </summary>
    public static readonly (SceneCodes Code, string Group, string Title)[] Rows =
    [
        (SceneCodes.Title, "Title", "タイトル"),
        (SceneCodes.Home, Menu, "ホーム"),
        (SceneCodes.Download, "Download", "ダウンロード"),
        (SceneCodes.SealPictorialBook, Menu, "シール図鑑"),
        (SceneCodes.UnitList, Menu, "ユニット"),
        (SceneCodes.PartyEdit, Menu, "パーティ編成"),
        (SceneCodes.QuestList, Menu, "クエスト"),
        (SceneCodes.SealList, Menu, "シール"),
        (SceneCodes.MainQuestList, Menu, "メインクエスト"),
        (SceneCodes.MainQuest, "MainQuest", "クエストマップ"),
        (SceneCodes.Shop, Menu, "ショップ"),
        (SceneCodes.LoginBonus, "LoginBonus", "ログインボーナス"),
        (SceneCodes.Gacha, Menu, "ガチャ"),
        (SceneCodes.ElementQuestList, Menu, "素材クエスト"),
        (SceneCodes.ElementQuest, Menu, "素材クエスト"),
        (SceneCodes.TipsList, Menu, "ヒント"),
        (SceneCodes.ItemList, Menu, "アイテム"),
        (SceneCodes.Battle, "Battle", "バトル"),
        (SceneCodes.Scenario, "Scenario", "ストーリー"),
        (SceneCodes.EventMap, "EventMap", "イベント"),
        (SceneCodes.DamageRanking, "DamageRanking", "ダメチャレ"),
        (SceneCodes.GachaResult, "GachaResult", "ガチャ結果"),
        (SceneCodes.DirectionBattle, "DirectionBattle", "バトル"),
        (SceneCodes.Tower, Menu, "塔クエスト"),
        (SceneCodes.TowerDetail, "TowerDetail", "塔クエスト"),
        (SceneCodes.AssetTest, "AssetTest", "アセットの確認"),
        (SceneCodes.EXBossQuest, "EXBossQuest", "EXボスクエスト"),
        (SceneCodes.AllOutBattleChallenge, "AllOutBattleChallenge", "大乱戦"),
        (SceneCodes.AllOutBattle, "AllOutBattle", "大乱戦"),
        (SceneCodes.BattlePass, Menu, "バトルパス"),
        (SceneCodes.PerkGrant, Menu, "天啓付与"),
        (SceneCodes.Tournament, "Tournament", "バトルラッシュ"),
        (SceneCodes.Journey, Menu, "おつかい"),
        (SceneCodes.MiniGameTop, "MiniGameTop", "ミニゲーム"),
        (SceneCodes.MiniGame, "MiniGame", "ミニゲーム"),
    ];
}
