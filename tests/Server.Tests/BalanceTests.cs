using Tarvo.Data.Enum.Share;
using Tarvo.Data.Master;
using Tarvo.Server.Battle;
using Tarvo.Server.Content;

namespace Tarvo.Server.Tests;

/// <summary>Whether the story can be won, and lost.</summary>
public class BalanceTests
{
    const int Won = 1;
    const int Lost = 2;

    [Theory]
    [InlineData("quest_01_0001", 1, 4, Won)]
    [InlineData("quest_01_0010", 10, 6, Won)]
    [InlineData("quest_03_0005", 26, 10, Won)]
    [InlineData("quest_05_0010", 60, 12, Won)]
    [InlineData("quest_05_0010", 30, 12, Lost)]
    [InlineData("quest_05_0001", 10, 4, Lost)]
    public async Task PartiesOfTheRightLevelWin(string quest, int level, int heroes, int result)
    {
        await using var server = await TestServer.Start();
        var player = await server.Player();
        await server.Raise(level, heroes);
        await player.Ok("POST", "parties/auto_set_parties", Party(quest));

        var finish = await BattleClient.Play(player, quest);

        Assert.Equal(result, finish["battle.result"].GetInt32());
    }

    [Fact]
    public void EveryAbilityOfTheWorldWorksInBattle()
    {
        var (services, world) = TestWorld.Create();
        using var _ = services;
        Assert.Empty(
            world.Rows<ActiveAbilityEffectMaster>().Where(row => !Fight.Knows((ActiveAbilityEnum.KIND)row.Kind)).Select(row => row.Code)
        );
    }

    static object Party(string quest) =>
        new
        {
            quest_code = quest,
            attribute_kind = 0,
            special = false,
            extra_squad = false,
        };
}
