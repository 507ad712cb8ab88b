/*
 * Shows seals in a detail dialog, in a scrolling list and in a preview of the front or back. Each
 * sample builds its view from a template and feeds it example data in OnCreated. The list is the
 * involved one: it creates its rows, gives each its child icons, adds them to the scroll view and
 * only then supplies the data, which reaches the icons through Row.UpdateItem. The preview waits
 * for its view to initialize before turning it.
 */
using Tarvo.Interface;
using Tarvo.Presenter;
using Tarvo.View;
using Tarvo.View.Shared;

namespace Tarvo.Shared;

sealed class SealViewSamples : ISampleSource
{
    public void AddSamples()
    {
        Samples.Add("seal-detail-dialog", () => new Detail());
        Samples.Add("seal-list", () => new List());
        Samples.Add("seal-preview", () => new Preview(isBack: false));
        Samples.Add("seal-preview-back", () => new Preview(isBack: true));
    }

    sealed class Detail : Component
    {
        protected override void OnCreated()
        {
            Place.Stretch();
            this.Put(Ui.Desk(), Ui.Shade().Placed(p => p.Stretch()));
            var seal = Example.Seal(4);
            var ability = new ActiveAbilityMaster
            {
                Description = "前に立つ仲間ふたりの攻撃を12%上げる。しるしがそろうと、さらに8%上がり、3ターンのあいだ続く。",
            };
            // Takes the limit break count from the seal itself, so the status row and the seal
            // agree.
            var support = new SealLimitBreakStatusMaster { LimitBreakCount = seal.LimitBreakCount, Hp = 12_480 };
            // The seal is given its status row and ability before the icon and the dialog receive
            // it, so both work from the completed data.
            seal.SetMaster(seal.SealMaster, [], [support], [], [], [ability], new Dictionary<string, TagMaster>());
            var view = ObjectTemplate.Of<SealDetailDialogView>().Copy<SealDetailDialogView>(this);
            // The view creates the icon object, and the presenter on it must be initialized here
            // before it takes the seal.
            var icon = view.createSealIcon().Get<SealIconPresenter>()!;
            icon.Initialize(isShowDetailDialog: false);
            icon.SetData(seal, false, false, true);
            view.SetSealDTO(seal);
            view.ShowMaxStatusToggle(true);
        }
    }

    /// <summary>A row as the list of seals fills it.</summary>
    sealed class Row : BasePresenter, IScrollItem
    {
        readonly SealListItemView _view = new();
        /// <summary>
        /// Both collections stay empty until Create runs, so an update before that touches no icon.
        /// Afterwards they are parallel: frame i belongs to icon i.
        /// </summary>
        IReadOnlyList<SceneObject> _frames = [];
        SealIconPresenter[] _icons = [];

        /// <summary>
        /// Joins the view's object, which is how List can later find this presenter on a scroll
        /// item with Get.
        /// </summary>
        public Row() => _view.Object.Add(this);

        /// <summary>
        /// Must run before the row gets data, as it makes the icons that UpdateItem fills.
        /// </summary>
        public void Create(int count)
        {
            (_frames, var icons) = _view.CreateChildSeals(count, SceneCategoryEnum.SCENE_CATEGORY.SealList);
            _icons = [.. icons.Select(icon => icon.Get<SealIconPresenter>()!)];
            foreach (var frame in _frames)
            {
                var presenter = frame.Get<SealListItemFrame_SingleSelectPresenter>()!;
                // Comes after CreateChildSeals because it relies on the children being there. The
                // selection is told next, and each frame hears of the same seal, number 8.
                presenter.InitializeAfterChild();
                presenter.OnChangeSelectedSeal(Example.Seal(8));
            }
        }

        /// <summary>
        /// Expects a list with at least as many entries as there are icons. A null entry still goes
        /// to the icon, and its frame is then switched off, so a short last row keeps its empty
        /// places hidden.
        /// </summary>
        public void UpdateItem(object itemData, int index)
        {
            var seals = (IReadOnlyList<Data.DTO.SealDTO?>)itemData;
            for (var i = 0; i < _icons.Length; i++)
            {
                _icons[i].SetData(seals[i], false, false, true);
                _frames[i].Active = seals[i] is not null;
            }
        }
    }

    sealed class List : Component
    {
        /// <summary>
        /// Sets both the icons made per row and the entries in each data row. UpdateItem depends on
        /// the two being equal.
        /// </summary>
        const int Columns = 5;

        protected override void OnCreated()
        {
            Place.Stretch();
            var list = new SealListView(ObjectTemplate.Of<Row>());
            var (bar, buttons) = (
                ObjectTemplate.Of<FilterSortView>().Copy<FilterSortView>(),
                ObjectTemplate.Of<SealMenuButtonsView>().Copy<SealMenuButtonsView>()
            );
            bar.Initialize(true, Data.Enum.Scene.FilterSortEnum.SORT_KIND.Level, "", false);
            bar.SetFilterButtonSetting(false, false, true, false);
            buttons.Initialize("SealList", isHome: false);
            this.Put(
                Ui.Desk(),
                Ui.Header("シール"),
                Ui.Panel(null, bar.Spot(64, 44, 870, 64), list.Spot(64, 136, 884, 736)).Spot(32, 144, 1030, 904),
                buttons.Spot(1160, 300, 624, 84)
            );
            // The order counts from here on: the scroll view is initialized, then says how many
            // row objects it wants, and these are created and added before any data arrives.
            list.ScrollViewInitialize();
            var count = list.GetScrollItemCount();
            for (var i = 0; i < count; i++)
            {
                var row = list.CreateScrollItem();
                // Gives the new row its five icons before the list takes it over.
                row.Get<Row>()!.Create(Columns);
                list.AddScrollItem(row, i);
            }
            // Twelve data rows of five make 60 cells, however many row objects the scroll view
            // asked for.
            list.UpdateItemData(
                [.. Enumerable.Range(0, 12).Select(row => (IReadOnlyList<Data.DTO.SealDTO?>)[.. Cells(row)])],
                targetIndex: 0
            );
        }

        /// <summary>
        /// Cells 0 to 56 hold seals 1 to 57 and the rest are null. In row 11 the cells are 55 to
        /// 59, so two seals are followed by three empty places.
        /// </summary>
        static IEnumerable<Data.DTO.SealDTO?> Cells(int row) =>
            Enumerable.Range(0, Columns).Select(i => row * Columns + i < 57 ? Example.Seal(row * Columns + i + 1) : null);
    }

    sealed class Preview(bool isBack) : Component
    {
        /// <summary>
        /// Creation cannot wait, so the task is started and left to run on.
        /// </summary>
        protected override void OnCreated() => Show().Forget();

        async Task Show()
        {
            Place.Stretch();
            var view = ObjectTemplate.Of<SealPreviewView>().Copy<SealPreviewView>(this);
            // Awaited because the view is turned right after, which needs it to be initialized.
            await view.Initialize(Example.SealMaster(6), gyroControl: false, gyroSupport: false);
            if (isBack)
                view.SideChange(true);
            else
                view.RotateTarget(new(260, 120), default);
        }
    }
}
