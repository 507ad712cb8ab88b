namespace Tarvo.Client.Tests.Shared;

public sealed partial class ScreenCatalogTests
{
    /// <summary>What nobody has built yet. Take a line out when you register the thing; add none.</summary>
    const string Owed = """
        screen ElementQuest
        screen DamageRanking
        screen EventMap
        screen AssetTest
        screen Tournament
        screen Journey
        dialog AdventureBuffList
        screen MiniGameTop
        screen MiniGame
        dialog Profile
        dialog FavoriteUnit
        dialog PaymentShop
        dialog GemBreakdown
        """;
}
