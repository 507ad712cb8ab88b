/*
 * Registers dialogs that are driven by a model, plus the name dialog and a dialog title on its
 * own. For the first kind, Add puts an Opener on a backdrop; once injected, it fills the shared
 * data, lets the sample prepare the model and shows it.
 */
using Mirel.MVRP.Model;
using Tarvo.Art;
using Tarvo.Model;
using Tarvo.Model.Master;

namespace Tarvo.Presenter;

sealed class DialogSamples : ISampleSource
{
    public void AddSamples()
    {
        // The third argument repeats the mark used in the text, and the two must match for the
        // amount to find its place.
        Add("dialog-gems", static (GemConsumeConfirmDialogModel model) =>
            model.SetData(300, "おまかせ箱を1個買います。\nジェムを[Count]個使いますか？", "[Count]")
        );
        Add("dialog-gems-long", static (GemConsumeConfirmDialogModel model) =>
            model.SetData(
                1_234_567_890,
                "とても長い名前がついた星ふる夜市の特別なおまかせ箱（大）を[Count]個分のジェムで買いますか？　買うと戻せません。",
                "[Count]"
            )
        );
        Add("dialog-input", static (InputDialogModel model) => model.Initialize(30, "とても長いひとことコメントを書く人もいるので"));
        Samples.AddDialog("dialog-name", ObjectTemplate.Of<TutorialNameEditDialogPresenter>(), new TutorialNameEditDialogData());
        Samples.Add("dialog-title", static () => Ui.Layer("Dialog", Ui.Desk(), new DialogTitle()));
    }

    /// <summary>Adds a dialog with a model, prepared as its opener does.</summary>
    static void Add<T>(string name, Action<T> prepare)
        where T : DialogModel => Samples.Add(name, () => Ui.Layer("Under", Ui.Backdrop(Land.Meadow, 5), new Opener<T>(prepare)));

    sealed class Opener<T>(Action<T> prepare) : Component
        where T : DialogModel
    {
        /// <summary>
        /// The order matters: item masters and gems are in place before the model is prepared, and
        /// the model is prepared before the dialog is shown.
        /// </summary>
        [Inject]
        public void Setup(DialogManager dialogManager, T model, PlayerDataModel playerData, MastersAggregationModel masters)
        {
            masters.Setup("""{ "item_masters": [{ "code": "gem", "kind": 1, "asset_name": "0001_gem_blue" }] }"""u8.ToArray());
            // 12,480 gems cover the 300 of the short sample but not the 1,234,567,890 of the long
            // one, so both cases are seen.
            playerData.UpdateGem(new() { Free = 12_480, Paid = 0 });
            prepare(model);
            dialogManager.Show(model).Forget();
        }
    }

    sealed class DialogTitle : Component
    {
        readonly DialogTitlePresenter _title = new();

        public DialogTitle()
        {
            Place.Stretch();
            this.Put(_title);
        }

        /// <summary>
        /// The title is put in the tree by the constructor but filled only here, when the component
        /// has started.
        /// </summary>
        protected override void OnStarted() => _title.Initialize("シールデッキ編集", Data.Enum.Shared.SceneHelpEnum.TYPE.DeckEdit);
    }
}
