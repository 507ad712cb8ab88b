/*
 * Checks that what the master data names for battles really exists: the paths on which heroes
 * move, and the address of each asset that a battle requests. To get these addresses, a test sets
 * up tutorial battles from start data of its own making, asks RequiresAssetPathCreator for the
 * paths and looks them up in the server's catalogue. No battle is fought.
 */
using System.IO.Compression;
using System.Text.Json;
using Tarvo.Client.Tests.Player;
using Tarvo.Data.DTO;
using Tarvo.Data.Json;
using Tarvo.Data.Master;
using Tarvo.Model;
using Tarvo.Model.Battle;
using Tarvo.Presenter.Battle;
using Tarvo.Server.Content;
using Tarvo.Server.Files;

namespace Tarvo.Client.Tests.Battle;

public sealed class BattleAssetTests(ServerFixture server) : IDisposable
{
    readonly TestGame _game = new(server.Address);

    public void Dispose() => _game.Dispose();

    /// <summary>
    /// CreateTutorialBattle takes a guide. This one does nothing, as the battle is only set up.
    /// </summary>
    sealed class Guide : ITutorialBattleGuide
    {
        public Data.Enum.Shared.TutorialEnum.BATTLE_STATE BattleState => default;

        public void Next() { }
    }

    /// <summary>A hero with an unknown one would silently walk.</summary>
    [Fact]
    public void Every_path_that_heroes_take_in_battle_is_known()
    {
        var world = server.Get<GameWorld>();
        var known = FighterPaths.OfPlayer();
        // The three tables have a common base row, and its Name is the path. It is also the
        // message, so a failure tells which path is unknown.
        Assert.All(
            [
                .. world.Rows<UnitBattleInAnimationMaster>(),
                .. world.Rows<UnitBattleOutAnimationMaster>(),
                .. world.Rows<UnitBattleResultAnimationMaster>(),
            ],
            (UnitBattleAnimationMaster way) => Assert.True(known.Has(way.Name), way.Name)
        );
    }

    /// <summary>A missing asset would send the player back to the title screen.</summary>
    [Fact]
    public void Every_asset_of_every_battle_is_in_a_bundle()
    {
        _game.PassTitle(server);
        var world = server.Get<GameWorld>();
        var there = Addresses();
        var missing = new SortedSet<string>();
        // Heroes, seals and enemies are the same in each pass and only the quest changes. Quests
        // with the same music, background and type are therefore tried once.
        foreach (var quest in world.Rows<QuestMaster>().DistinctBy(quest => (quest.BgmName, quest.BgAssetName, quest.QuestType)))
        {
            // Puts all units, seals and enemies into one battle, each unit at party index 0 and
            // again at 3, so that a single list of paths covers them.
            var start = new BattleStartDTO
            {
                Battle = new() { QuestCode = quest.Code },
                BattleParty = new()
                {
                    BattleUnits = [.. world.Rows<UnitMaster>().SelectMany(unit => new[] { 0, 3 }.Select(party => Unit(unit, party)))],
                    BattleSeals = [.. world.Rows<SealMaster>().Select(seal => new BattleSealDTO { SealCode = seal.Code, Level = 1 })],
                },
                Enemies = [.. world.Rows<EnemyUnitMaster>().Select(enemy => new BattleEnemyUnitDTO { EnemyUnitCode = enemy.Code })],
            };
            // The model reads its battle from JSON, so the record is written out and wrapped in
            // the tutorial's envelope. The finish stays empty because the battle doesn't get that
            // far.
            _game
                .Get<TutorialAggregationModel>()
                .Setup("{\"tutorial_battle\":{\"battle_start\":" + RecordJson.Write(start) + ",\"battle_finish\":{}}}");
            _game.Get<CoreModel>().CreateTutorialBattle(new Guide());
            var paths = _game.Get<RequiresAssetPathCreator>().GetAssetPaths();
            // An empty or very short list would have nothing missing and would pass unnoticed.
            Assert.True(paths.Count > 100);
            // Collects over all quests before asserting, so one failure lists all the missing
            // addresses, sorted and without duplicates.
            missing.UnionWith(paths.Where(path => !there.Contains(path)));
        }
        Assert.Empty(missing);
    }

    /// <summary>
    /// Each unit is a leader and has its initial abilities, so that the assets these need are
    /// requested too.
    /// </summary>
    static BattlePlayerUnitDTO Unit(UnitMaster unit, int party) =>
        new()
        {
            UnitCode = unit.Code,
            PartyIndex = party,
            ActiveAbilityCodes = unit.InitialActiveAbilityCodes,
            SpecialAbilityCodes = unit.InitialSpecialAbilityCodes,
            LeaderFlag = true,
            PassiveAbilityCode = unit.PassiveAbilityCode,
        };

    HashSet<string> Addresses()
    {
        // The catalogue is gzipped JSON whose "assets" object has the addresses as its property
        // names. They are copied into a set before the document is disposed.
        var packed = _game.Wait(server.Get<AssetLibrary>().Catalog());
        using var catalog = JsonDocument.Parse(new GZipStream(new MemoryStream(packed), CompressionMode.Decompress));
        return [.. catalog.RootElement.GetProperty("assets").EnumerateObject().Select(asset => asset.Name)];
    }
}
