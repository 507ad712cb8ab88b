/*
 * Shows gameplay tips in the list screen, in two dialogs and on the loading screen. The abstract
 * Sample holds the common path: it receives the tips model and dialog manager by injection, fills
 * the tips table in OnCreated, and then calls Show, where each subclass builds its screen. A
 * subclass can replace the table by overriding Tips.
 */
using Tarvo.Art;
using Tarvo.Model;
using Tarvo.Model.Master;
using Tarvo.Presenter;
using Tarvo.Presenter.TipsList;
using Tarvo.View.Loading;

namespace Tarvo.Shared;

sealed class TipsSamples : ISampleSource
{
    /// <summary>
    /// Holds one tip of text and two of pictures. Loading picks an entry by position, so reordering
    /// the array changes what its samples show.
    /// </summary>
    static readonly TipsMaster[] _tips =
    [
        new()
        {
            Code = "tip_1",
            Kind = TipsEnum.TIPS_KIND.Normal,
            Content =
                "仲間のシールをデッキにそろえると、\n「リンク」が生まれて力が増えます。どのシールを何枚そろえるかは、リンク効果一覧で確かめられます。",
            Weight = 1,
        },
        new()
        {
            Code = "tip_2",
            Kind = TipsEnum.TIPS_KIND.PartyEditAce,
            AssetName = "tips_0002",
            SortOrder = 1,
        },
        new()
        {
            Code = "tip_3",
            Kind = TipsEnum.TIPS_KIND.PartyEditAce,
            AssetName = "tips_0005",
            SortOrder = 2,
        },
    ];

    public void AddSamples()
    {
        Samples.Add("tips-list", () => new List(0));
        Samples.Add("tips-list-picture", () => new List(1));
        Samples.Add("tips-dialog", () => new Dialog(TipsEnum.TIPS_KIND.PartyEditAce));
        Samples.Add("tips-dialog-text", () => new Dialog(TipsEnum.TIPS_KIND.Normal));
        Samples.Add("content-tips-dialog", () => new ContentDialog());
        Samples.Add("loading-tips", () => new Loading(0));
        Samples.Add("loading-tips-picture", () => new Loading(1));
    }

    /// <summary>A sample that fills the table of tips.</summary>
    abstract class Sample : Component
    {
        [Inject]
        readonly TipsMasterModel _tipsMasterModel;

        /// <summary>
        /// Set by Setup through injection, which has to happen before OnCreated because Show may
        /// use it there.
        /// </summary>
        protected DialogManager Dialogs { get; private set; } = null!;

        /// <summary>
        /// Read once in OnCreated. Override it to show a sample with other tips.
        /// </summary>
        protected virtual TipsMaster[] Tips => _tips;

        [Inject]
        public void Setup(DialogManager dialogManager) => Dialogs = dialogManager;

        /// <summary>
        /// The table is filled before Show, since the screens and dialogs opened there draw on it.
        /// </summary>
        protected override void OnCreated()
        {
            Place.Stretch();
            _tipsMasterModel.MastersSetup<TipsMaster>(Tips);
            Show();
        }

        protected abstract void Show();
    }

    sealed class List(int page) : Sample
    {
        [Inject]
        readonly Model.TipsList.SceneModel _sceneModel;

        /// <summary>
        /// Adds the presenters first and then moves the model, so they are in place when it
        /// changes. The page is reached by stepping: 0 stays on the first page and 1 steps once.
        /// </summary>
        protected override void Show()
        {
            this.Put(new BGPresenter(), new ScenePresenter(), new TipsPreviewPresenter(), new ShareHeaderPresenter());
            _sceneModel.Initialize();
            for (var i = 0; i < page; i++)
                _sceneModel.IncrementPage();
        }
    }

    sealed class Dialog(TipsEnum.TIPS_KIND kind) : Sample
    {
        protected override void Show()
        {
            this.Put(Ui.Backdrop(Land.Meadow, 5));
            // The kind selects among the shared tips: PartyEditAce matches the two pictures and
            // Normal the one text.
            Dialogs.Show(new TipsDialogData { TipsKind = kind }, SharedDialogs.Tips).Forget();
        }
    }

    sealed class ContentDialog : Sample
    {
        [Inject]
        readonly ContentTipsDialogModel _model;

        protected override void Show()
        {
            this.Put(Ui.Backdrop(Land.Meadow, 5));
            // The model is itself what gets shown, so it must have its data before the call to
            // Show.
            _model.SetData("0007", 1);
            Dialogs.Show(_model).Forget();
        }
    }

    sealed class Loading(int tip) : Sample
    {
        /// <summary>
        /// A table with a single row leaves the loading screen no other tip to choose. Only the
        /// text and picture are taken from the shared tip; the weight is set here because the
        /// picture tips do not set one.
        /// </summary>
        protected override TipsMaster[] Tips =>
            [
                new()
                {
                    Code = "tip",
                    Content = _tips[tip].Content,
                    AssetName = _tips[tip].AssetName,
                    Weight = 1,
                },
            ];

        protected override void Show()
        {
            var view = new AssetLoaderView();
            this.Put(view);
            // The tips are created and shown first, then the bar is set to 40 percent and stays
            // there.
            view.CreateTips().Show("");
            view.SetProgress(.4f);
        }
    }
}
