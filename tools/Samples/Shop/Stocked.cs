/*
 * Prepares a stage on which shop samples can rely on known items and a full purse. OnCreated fills
 * the shared master and player models, and OnStarted then passes the stage to the caller's fill,
 * which can use those models and Dialogs.
 */
using Mirel.Engine;
using Tarvo.Art;
using Tarvo.Data.Master;
using Tarvo.Model;
using Tarvo.Model.Master;
using Kind = Tarvo.Data.Master.ItemMaster.ITEM_KIND;

namespace Tarvo.Shared;

/// <summary>A stage for the shops' samples: the tables know some items, and the player is rich.</summary>
sealed class Stocked(Action<Stocked> fill) : Component
{
    /// <summary>
    /// Null until injection has called Setup, so don't read it in a constructor.
    /// </summary>
    public DialogManager Dialogs { get; private set; } = null!;

    [Inject]
    public void Setup(DialogManager dialogManager) => Dialogs = dialogManager;

    /// <summary>
    /// Looks up the stage at each call, so a current stage must exist.
    /// </summary>
    public static T Model<T>()
        where T : class => Stage.Current.Shared.Get<T>();

    protected override void OnCreated()
    {
        Place.Stretch();
        this.Put(Ui.Desk(Palette.MintDeep));
        Model<ItemMasterModel>()
            .MastersSetup<ItemMaster>([
                new()
                {
                    // Both gems use the same picture; code and kind tell them apart. The twelve
                    // example items after them are numbered from 1.
                    Code = "gem",
                    AssetNameText = "gem",
                    Name = "ジェム",
                    Kind = Kind.FreeGem,
                },
                new()
                {
                    Code = "paid",
                    AssetNameText = "gem",
                    Name = "有償ジェム",
                    Kind = Kind.PaidGem,
                },
                .. Enumerable.Range(1, 12).Select(static number => Example.ItemMaster(number)),
            ]);
        Model<UnitMasterModel>().MastersSetup<UnitMaster>([Example.UnitMaster(1)]);
        Model<SealMasterModel>().MastersSetup<SealMaster>([Example.SealMaster(1)]);
        Model<PlayerDataModel>().UpdateGem(new() { Free = 123_456_789, Paid = 12_345_678 });
    }

    protected override void OnStarted() => fill(this);
}
