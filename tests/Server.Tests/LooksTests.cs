/*
 * Checks that the painter understands the words with which heroes and places describe their looks,
 * and that monsters can be told apart. The heroes, fairs, cards and monsters come from static
 * lists, while journeys and towers are read from the rows of a test world.
 */
using Tarvo.Art;
using Tarvo.Data.Master;
using Tarvo.Server.Content;

namespace Tarvo.Server.Tests;

public class LooksTests
{
    [Fact]
    public void The_painter_knows_every_word_of_every_hero() =>
        Assert.All(Heroes.All, hero => Assert.Empty(new Figure(0, Element.None) { Look = hero.Look }.UnknownWords));

    /// <summary>Quests and rooms are left out: their words are already checked when they are created.</summary>
    [Fact]
    public void The_painter_knows_every_word_of_every_place()
    {
        var (services, world) = TestWorld.Create();
        using var _ = services;
        string[] lands =
        [
            .. Fairs.All.Select(fair => fair.Land),
            .. Wardrobe.Cards.Select(card => card.Land),
            .. world.Rows<JourneyMaster>().Select(journey => JourneyContent.LandOf(journey.Code)),
            .. world.Rows<TowerMaster>().Select(tower => TowerContent.LandOf(tower.Code)),
        ];
        // Flattening the unknown words of all places into one list makes a failure show the words
        // themselves.
        Assert.Empty(lands.SelectMany(Land.UnknownWords));
    }

    [Fact]
    public void No_two_monsters_share_a_body() => Assert.Distinct(Monsters.All.Select(monster => monster.Look));
}
