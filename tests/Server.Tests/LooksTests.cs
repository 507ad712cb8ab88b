using Tarvo.Art;
using Tarvo.Server.Content;

namespace Tarvo.Server.Tests;

public class LooksTests
{
    [Fact]
    public void The_painter_knows_every_word_of_every_hero() =>
        Assert.All(Heroes.All, hero => Assert.Empty(new Figure(0, Element.None) { Look = hero.Look }.UnknownWords));

    [Fact]
    public void No_two_monsters_share_a_body() => Assert.Distinct(Monsters.All.Select(monster => monster.Look));
}
