using Mirel.MVRP.Data;
using SkiaSharp;
using Tarvo.Model.Master;

namespace Tarvo.Kit;

/// <summary>The desk of the <see cref="SamplePlayer"/>, on which a sample puts its screen or dialog.</summary>
sealed class DeskSample(Action<DeskSample> fill, SKColor? desk = null) : Component
{
    public DialogManager Dialogs { get; private set; } = null!;

    [Inject]
    public void Setup(DialogManager dialogManager) => Dialogs = dialogManager;

    /// <param name="data">Called once the tables are loaded.</param>
    public static void AddDialog<T>(string name, Func<DialogData> data)
        where T : Component, new() => Samples.Add(name, () => new DeskSample(sample => sample.Show<T>(data())));

    /// <summary>One of the items that the bag can hold. The same number always gives the same one.</summary>
    public static ItemMaster Item(int number) =>
        SamplePlayer
            .Get<ItemMasterModel>()
            .ItemMasters.Where(static item => item.Category == ItemMaster.CATEGORY.Show)
            .ElementAt(number + 2);

    public static ItemDTO Item(int number, int quantity) => new(Item(number)) { Quantity = quantity };

    public static UnitMaster Unit(int number) => SamplePlayer.Get<UnitMasterModel>().UnitMasters[number];

    public static SealMaster Seal(int number) => SamplePlayer.Get<SealMasterModel>().Masters[number];

    public void Show<T>(DialogData? data = null)
        where T : Component, new() => Dialogs.Show(data, ObjectTemplate.Of<T>()).Forget();

    protected override void OnCreated()
    {
        SamplePlayer.Enter();
        Place.Stretch();
        this.Put(Ui.Desk(desk));
    }

    protected override void OnStarted() => fill(this);
}
