using Tarvo.Model;
using Tarvo.Players;
using Tarvo.Server.Content;
using Tarvo.Server.State;

namespace Tarvo.Kit;

/// <summary>A veteran of the <see cref="WholeWorld"/> with large numbers, for samples of whole screens.</summary>
static class SamplePlayer
{
    /// <summary>A shared model of the running stage.</summary>
    public static T Get<T>()
        where T : class => Stage.Current.Shared.Get<T>();

    /// <summary>Gives the running stage the world's tables and time, and what the player owns.</summary>
    /// <param name="given">Changes the veteran first.</param>
    public static void Enter(Action<PlayerState>? given = null)
    {
        var (world, player) = (WholeWorld.World, PlayerState.Nobody());
        player.MakeVeteran(world);
        given?.Invoke(player);
        world.SetTables();
        ServerTime.Set(WholeWorld.Now.DateTime);
        Get<PlayerDataModel>().SetDataAtLogin(new PlayerDTO { Level = 60, Stamina = 1248 }, new() { Free = 1_248_000, Paid = 0 });
        Get<ApplicationConfigModel>()
            .SetConfig(
                new()
                {
                    MaxRecoverStamina = GameRules.NaturalStamina,
                    PaidStamina = GameRules.PaidStamina,
                    PaidStaminaGem = GameRules.PaidStaminaGems,
                    MaxPartyPresetCount = GameRules.MaxPresets,
                    MaxSealDeckPresetCount = GameRules.MaxPresets,
                }
            );
        Get<CollectionBookModel>().UpdateData(new() { CollectionLevelCode = world.Rows<CollectionLevelMaster>()[0].Code }, isLogin: false);
        Get<QuestModel>().SetQuestsAtLogin([.. player.Get<QuestsSection>().Records.Values.SelectMany(static times => times.Values)]);
        Get<ItemModel>()
            .SetItemsAtLogin([
                .. player
                    .Get<ItemsSection>()
                    .Amounts.Select(static item => new ItemDTO { ItemCode = item.Key, Quantity = (int)item.Value }),
            ]);
        Get<ItemModel>().SetMasters();
        Get<UnitModel>().SetUnitsAtLogin(player.Get<UnitsSection>().Units);
        Get<UnitModel>().SetMasters();
        Get<SealModel>().SetSealsAtLogin(player.Get<SealsSection>().Seals);
        Get<SealModel>().SetMasters();
    }

    public static ItemMaster Item(string code) => WholeWorld.World.Get<ItemMaster>(code);

    /// <summary>Gives a row of the stage's tables a longer name than any in the world, to test a layout.</summary>
    public static void Lengthen(object row, string name = "Title")
    {
        var property = row.GetType().GetProperty(name)!;
        property.SetValue(row, $"とても長い名前の{property.GetValue(row)}");
    }
}
