/*
 * Draws the dialogs for missions, collector ranks, presents and item boxes with invented data and
 * no server. Add registers a name with a method that receives a shaded, stretched object as its
 * stage. That method gets its view from Make, then pushes in data built by helpers such as
 * Mission, Present and Contents. Parts that a view takes in its constructor are created before the
 * view, and are filled after it is in place.
 */
using Tarvo.Presenter.Shared;
using Tarvo.Presenter.Shared.CollectionBonus;
using Tarvo.View;
using Tarvo.View.ItemList;
using Tarvo.View.Shared;
using Tarvo.View.Shared.CollectionBonus;
using static Tarvo.Data.Enum.Shared.MissionEnum;
using static Tarvo.Kit.DeskSample;
using MissionListItemPresenter = Tarvo.Presenter.Shared.MissionListItemPresenter;

namespace Tarvo.Shared;

/// <summary>The dialogs in which players take rewards, filled by hand: their presenters would call the server.</summary>
sealed class TakingSamples : ISampleSource
{
    public void AddSamples()
    {
        Add("missions", Missions);
        Add("missions-panel", Panel);
        Add("collector", Collector);
        Add("collector-ranks", Ranks);
        Add("collector-missions", AlbumMissions);
        Add("presents", Presents);
        Add("bag", Bag);
        Add("item-box-contents", BoxContents);
        Add("item-box", Box);
        Add("item-box-confirm", static stage =>
            Make(stage, static () => new ItemBoxConfirmationDialogView()).Initialize(Item(3, 12_345), 100, false, Contents())
        );
        // This entry names its dialog's presenter and goes through AddDialog, while the entries
        // above fill a view themselves through Add.
        AddDialog<ItemDetailDialogPresenter>("item-detail", static () => new ItemDetailDialogData { TargetItem = Item(3, 1_234_567) });
    }

    /// <summary>
    /// Registration only stores the function. Each time the sample is made, a new DeskSample and a
    /// new shade are created, so no state passes from one drawing to the next.
    /// </summary>
    static void Add(string name, Action<SceneObject> fill) =>
        Samples.Add(name, () => new DeskSample(sample => fill(sample.Put(Ui.Shade().Placed(static place => place.Stretch())))));

    /// <summary>
    /// Wraps the view's factory in a template, copies it under the parent and returns the component
    /// of type T for the caller to fill. The factory may capture parts made earlier, as Missions
    /// does with its list.
    /// </summary>
    static T Make<T>(SceneObject parent, Func<T> view)
        where T : Component => new ObjectTemplate("View", () => view().Object).Copy<T>(parent);

    /// <summary>
    /// Every fourth number is a cleared mission whose amount equals the target of 9,999; the others
    /// have 700 per number. Mission 5 stands at 3,500 and has 1 + 5 % 3 = 3 rewards, of 1,250,
    /// 2,500 and 3,750. From 15 on, an uncleared amount would pass the target, so keep to smaller
    /// numbers.
    /// </summary>
    static MissionDTO Mission(int number, CATEGORY_KIND kind = CATEGORY_KIND.Permanent)
    {
        var mission = new MissionDTO($"mission_{number}")
        {
            KindAmount = number % 4 == 0 ? 9_999 : number * 700,
            Cleared = number % 4 == 0,
        };
        mission.SetMaster(
            new()
            {
                Name = number % 2 == 0 ? "クエストを9,999回クリアする" : "栞の森のいちばん奥で、敵を9,999体倒す",
                KindAmount = 9_999,
                GroupCode = $"group_{number}",
                GuideActionType = Data.Enum.Shared.TransitionEnum.TYPE.QuestTop,
            },
            new() { Kind = kind },
            [
                .. Enumerable
                    .Range(1, 1 + number % 3)
                    .Select(item => new MissionRewardItemMaster { ItemCode = Item(item).Code, Amount = item * 1_250 }),
            ]
        );
        return mission;
    }

    static void Missions(SceneObject stage)
    {
        // The list comes first because the dialog's constructor takes its button; the list itself
        // is put in afterwards.
        var list = new MissionListView();
        var view = Make(stage, () => new MissionListDialogView(list.AllCompleteButton));
        view.PutList(list);
        // The comparison gives true to the first tab only. If that tab is renamed, change both
        // strings, or no tab is initialized with true.
        foreach (var name in (string[])["デイリー", "ウィークリー", "星まつりの特別なお願い"])
            view.CreateTab(isSeal: false).Initialize(new() { Name = name }, view.Group, name == "デイリー");
        list.Fill(static _ => { });
        list.SetMissions([.. Enumerable.Range(0, 6).Select(static number => Mission(number))], isSeal: false);
    }

    static void Panel(SceneObject stage)
    {
        var board = new PanelMissionListView();
        // The bonus cell is last, so it gets the highest index, and with it the highest mission
        // number, in the loop below.
        MissionListItemPresenter[] cells =
        [
            .. board.Items.Select(static item => new MissionListItemPresenter(item, LayoutAlign.MiddleLeft)),
            new(board.Bonus, LayoutAlign.MiddleCenter),
        ];
        var view = Make(stage, () => new PanelMissionListDialogView(board));
        view.CreateTab().Initialize(new() { Name = "一枚目" }, view.Group, true);
        // The pictures are not awaited: the cells are filled while they may still be loading.
        board.SetPicture("journey_meadow").Forget();
        board.Bonus.SetBGImage("journey_meadow").Forget();
        board.SetPanelCount(1, 12);
        foreach (var (number, cell) in cells.Index())
        {
            var mission = Mission(number);
            // Mission 4 is also cleared, as 4 % 4 is 0. Mission 0 is cleared but not completed, so
            // both states can be compared.
            mission.Completed = number == 4;
            cell.UpdateItem(mission, number);
        }
    }

    static void Collector(SceneObject stage)
    {
        var view = Make(stage, static () => new MainDialogView());
        view.ShowAnimation();
        var book = new CollectionBookDTO
        {
            Hp = 12_550,
            Offense = 150,
            CriticalDamageRatio = 10_025,
            Level = 42,
        };
        // The level table comes from WholeWorld and is set before the book goes to the rank and
        // bonus views, which share this one object.
        book.SetMaster(WholeWorld.World.Rows<CollectionLevelMaster>(), []);
        view.CollectorRank.Initialize(book, [new(Item(1).Code, 20), new(Item(2).Code, 12_000)]);
        view.StatusBonus.Initialize(book);
        view.Missions.Fill(static _ => { });
        view.Missions.UpdateItemData([.. Enumerable.Range(0, 5).Select(static number => Mission(number, CATEGORY_KIND.Collection))]);
    }

    /// <summary>
    /// Shows ranks 98 to 103 and gives each row's presenter rank 99, so the rows lie below, at and
    /// above it. The second cost grows with the rank: 98 × 120 = 11,760 of item 2.
    /// </summary>
    static void Ranks(SceneObject stage) =>
        Make(stage, static () => new ListDialogView("コレクターランク"))
            .SetRows(
                ObjectTemplate.Of<CollectorRankListItemPresenter>(),
                CollectorRankListItemView.Height,
                [
                    .. Enumerable
                        .Range(98, 6)
                        .Select(static rank => new CollectorRankListItemView.CollectorRankItemData(
                            rank,
                            "collection_SSR",
                            [new(Item(1).Code, 20), new(Item(2).Code, rank * 120)]
                        )),
                ],
                static row => row.Get<CollectorRankListItemPresenter>()!.SetRank(99)
            );

    static void Presents(SceneObject stage)
    {
        var view = Make(stage, static () => new PresentBoxDialogView());
        view.CreatePresentInfoItems(static _ => { });
        view.UpdateContent(100, 1_250);
        // Range(4, 3) makes three presents, for items 4, 5 and 6, which differ only in the item.
        view.UpdateItems([.. Enumerable.Range(4, 3).Select(Present)]);
    }

    static PresentDTO Present(int number)
    {
        var present = new PresentDTO { Quantity = 1_234_567, BodyText = "ようこそ！　冒険のはじまりに、ささやかな贈りものです。" };
        present.SetMasters(Item(number));
        return present;
    }

    /// <summary>
    /// Two entries, items 2 and 3, in a new array for each call. BoxContents joins two calls to get
    /// four rows.
    /// </summary>
    static ItemBoxRewardItemViewData[] Contents() =>
        [
            .. Enumerable
                .Range(2, 2)
                .Select(static number => new ItemBoxRewardItemViewData { ItemMaster = Item(number), Quantity = 120_000 }),
        ];

    /// <summary>
    /// Steps 1 to 4 ask for 250 to 1,000 seals and reward 325 to 1,300 of the item with the step's
    /// number. Steps 3 and 4 pass true for the flag, the first two false.
    /// </summary>
    static void AlbumMissions(SceneObject stage) =>
        Make(stage, static () => new ListDialogView("コレクションのミッション"))
            .SetRows(
                ObjectTemplate.Of<MissionsDialogListItemPresenter>(),
                MissionsDialogListItemView.Height,
                [
                    .. Enumerable
                        .Range(1, 4)
                        .Select(static step => new MissionsDialogListItemView.MissionsDialogListItemData(
                            $"シールを{step * 250}枚限界突破する",
                            step > 2,
                            (Item(step), step * 325)
                        )),
                ]
            );

    static void Bag(SceneObject stage)
    {
        // Squaring spreads the quantities from one digit to seven: place 0 has 1, and place 44 has
        // 44 × 44 × 613 + 1 = 1,186,769.
        ItemDTO[] items = [.. Enumerable.Range(0, 45).Select(static place => Item(place, place * place * 613 + 1))];
        var (list, detail) = (new SceneObject("Items"), new SceneObject("Detail"));
        // The list ends at 32 + 1224 = 1256 and the detail starts at 1288, which leaves a gap of
        // 32 between them.
        stage.Put(list.Spot(32, 144, 1224, 904), detail.Spot(1288, 144, 600, 904));
        var rows = Make(list, static () => new ItemListView());
        // Arranges the stage once both areas and the list view are in it, and before the rows are
        // made. Keep it between the two.
        Stage.Arrange(stage);
        rows.Fill(static _ => { });
        // Each chunk is one row, as wide as the real list's column count; the last row is shorter
        // if 45 doesn't divide evenly.
        rows.SetRows([.. items.Chunk(Presenter.ItemList.ItemListPresenter.HorizontalCount)]);
        // The detail view takes the icon in its constructor, but the icon is initialized
        // separately. Both must be given the same item, here the last one.
        var icon = new Presenter.ItemIconPresenter();
        Make(detail, () => new ItemDetailView(icon)).SetItem(items[^1]);
        icon.Initialize(items[^1], raycastTarget: false);
    }

    static void BoxContents(SceneObject stage)
    {
        var view = Make(stage, static () => new ItemBoxDetailDialogView());
        var icon = new ItemIconView().Sized(ItemBoxDetailDialogView.IconSize, ItemBoxDetailDialogView.IconSize);
        view.PutIcon(icon);
        icon.Initialize(Item(3).AssetName, 0, raycastTarget: false);
        view.Initialize(Item(3, 12_345), isRandomBox: true);
        view.SetContents([.. Contents(), .. Contents()]);
    }

    static void Box(SceneObject stage)
    {
        var view = Make(stage, static () => new ItemBoxDialogView());
        view.Initialize(Item(3, 12_345), isRandom: false);
        view.CreateChoices([
            .. Enumerable
                .Range(1, 11)
                .Select(static number => new ItemBoxItemViewData { ItemMaster = Item(number), Quantity = number * 300 }),
        ]);
        // The selection goes into the stage's shared model before the two Initialize calls below,
        // which receive no item themselves. Item 3 is one of the choices 1 to 11.
        Stage.Current.Shared.Get<Model.Shared.ItemBoxDialogModel>().SetSelectItem(new() { ItemMaster = Item(3) });
        view.ItemDetail.Initialize();
        view.SealDetail.Initialize();
    }
}
