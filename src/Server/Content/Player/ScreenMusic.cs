namespace Tarvo.Server.Content;

/// <summary>The music of each screen, by the client's name for the screen. All others play the home tune.</summary>
sealed class ScreenMusic : IContent
{
    /// <summary>For screens that start their own music, or continue that of the screen before.</summary>
    public const string Untouched = "-";

    static readonly (string Music, string Screens)[] _music =
    [
        ("bgm_home", "Home"),
        ("bgm_desk", "UnitList PerkGrant SealList PartyEdit ItemList"),
        ("bgm_shop", "Shop BattlePass"),
        ("bgm_gacha", "Gacha GachaResult"),
        ("bgm_story", "SealPictorialBook TipsList"),
        ("bgm_sea", "Journey"),
        ("bgm_016", "QuestList MainQuestList ElementQuestList ElementQuest"),
        ("bgm_trial", "Tower TowerDetail"),
        (Untouched, "Title Download Scenario Battle DirectionBattle MiniGameTop MiniGame"),
        (Untouched, "MainQuest EventMap EXBossQuest DamageRanking Tournament AllOutBattleChallenge AllOutBattle"),
    ];

    public void Fill(Tables tables) =>
        tables.Add(
            from entry in _music
            from screen in entry.Screens.Split(' ')
            select new BGMMaster
            {
                Code = screen,
                AssetName = entry.Music,
                isDefault = screen == "Home",
            }
        );
}
