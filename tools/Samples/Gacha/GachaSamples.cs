/*
 * Registers the gacha's main screen, its dialogs, its log and the stages of a draw. Top fills the
 * master tables with five invented gachas, initialises the scene model and opens the parts a few
 * frames later, with a dialog over them if one is given. Result and Festival share Fill, which
 * stores an invented draw in the result model; each then lets its presenters get ready and jumps
 * to the wanted state. Log works from codes alone and so needs the example tables.
 */
using Tarvo.Model;
using Tarvo.Model.Master;
using Tarvo.Presenter;
using Tarvo.Presenter.Gacha;
using Tarvo.Server.Content;
using static Tarvo.Model.GachaResultSceneModel;

namespace Tarvo.Shared;

sealed class GachaSamples : ISampleSource
{
    public void AddSamples()
    {
        Samples.Add("gacha", static () => new Top());
        // The third gacha is the one with purchase limits, a ticket as the price of a single draw,
        // and no ceiling.
        Samples.Add("gacha-limits", static () => new Top { Gacha = "gacha_0003" });
        Samples.Add("gacha-empty", static () => new Top { Gacha = "" });
        Samples.Add("gacha-box-special", static () => new Result(StateEnum.OpenBox) { IsSpecial = true });
        Samples.Add("gacha-box", static () => new Result(StateEnum.OpenBox));
        Samples.Add("gacha-packets", static () => new Result(StateEnum.AlignDravels));
        Samples.Add("gacha-result", static () => new Result(StateEnum.ShowResult));
        Samples.Add("gacha-result-one", static () => new Result(StateEnum.ShowResult, 1));
        Samples.Add("gacha-festival-box", static () => new Festival(StateEnum.OpenBox));
        Samples.Add("gacha-festival-packets", static () => new Festival(StateEnum.AlignDravels));
        Samples.Add("gacha-festival-list", static () => new Festival(StateEnum.ShowResult));
        Samples.Add("gacha-festival-all-items", static () => new Festival(StateEnum.ShowAllItems));
        Samples.AddDialog(
            "gacha-exchange-result",
            ObjectTemplate.Of<ExchangeItemResultDialogPresenter>(),
            new ExchangeItemResultDialogData { ItemMaster = Example.ItemMaster(3), Amount = 1200 }
        );
        // Passed as a function because the item comes from the tables, which are not loaded yet at
        // registration.
        DeskSample.AddDialog<LotConfirmDialogPresenter>("gacha-confirm", static () => TenDraws(SamplePlayer.Item(Codes.FreeGem)));
        Samples.AddDialog(
            "gacha-items",
            ObjectTemplate.Of<OnlyItemRewardDialogPresenter>(),
            new OnlyItemRewardDialogData
            {
                RewardItems = [.. Enumerable.Range(1, 10).Select(static i => Example.Item(i, i * 1200))],
                Title = "ぷくりのおみくじ結果",
                SubTitle = "獲得アイテム一覧",
            }
        );
        Samples.Add("gacha-pickup", static () => new Top { Dialog = ObjectTemplate.Of<PickUpDetailsDialogPresenter>() });
        Samples.Add("gacha-exchange", static () => new Top { Dialog = ObjectTemplate.Of<PointExchangeDialogPresenter>() });
        Samples.Add("gacha-exchange-confirm", static () => new Top { Dialog = ObjectTemplate.Of<PointExchangeConfirmDialogPresenter>() });
        Samples.Add("gacha-log", static () => new Log());
    }

    /// <summary>
    /// Describes a ten-draw on the first gacha. The confirmation dialog gives the cost item; Fill
    /// leaves it null and uses the same data even for a single draw.
    /// </summary>
    static GachaLotConfirmDialogData TenDraws(ItemMaster? cost = null) =>
        new()
        {
            RequireItemMaster = cost,
            RequireItemAmount = 1200,
            GachaButtonMaster = new() { Code = "x10", PickMasters = [new() { Count = 10 }] },
            GachaMaster = new() { Code = "gacha_0001" },
        };

    /// <summary>The screen as after an answer from the server.</summary>
    sealed class Top : Component
    {
        [Inject]
        readonly GachaMasterModel _gachaMasterModel;

        [Inject]
        readonly GachaSceneModel _gachaSceneModel;

        [Inject]
        readonly ItemMasterModel _itemMasterModel;

        [Inject]
        readonly UnitMasterModel _unitMasterModel;

        [Inject]
        readonly SealMasterModel _sealMasterModel;

        [Inject]
        readonly PlayerDataModel _playerDataModel;

        [Inject]
        readonly SharedSceneModel _sharedSceneModel;

        DialogManager _dialogs;

        /// <summary>Empty for a world without any.</summary>
        public string Gacha { get; init; } = "gacha_0001";
        /// <summary>
        /// Needs a non-empty Gacha, because DataOf reads the ceiling items that SetMasters puts in.
        /// </summary>
        public ObjectTemplate? Dialog { get; init; }

        [Inject]
        public void Setup(DialogManager dialogManager) => _dialogs = dialogManager;

        protected override void OnCreated()
        {
            Place.Stretch();
            // An empty code skips the tables, so the screen then runs without these invented
            // gachas. Otherwise they have to be in place before the scene model is initialised
            // below.
            if (Gacha.Length > 0)
                SetMasters();
            _playerDataModel.SetDataAtLogin(new(), new() { Free = 12_480, Paid = 1_200 });
            // The initial code has to be set before Initialize, which starts the scene model.
            _gachaSceneModel.SetInitialGachaCode(Gacha);
            _gachaSceneModel.Initialize();
            this.Put(new GachaBGPresenter(), new ShareHeaderPresenter());
            _sharedSceneModel.ShowHeader(false, "ガチャ");
            Open().Forget();
        }

        /// <summary>Opens the screen after the scene change, in which it would call a server.</summary>
        async Task Open()
        {
            await Wait.Frames(3, Gone);
            // Not awaited, so the dialog below is requested without waiting for the parts to
            // finish appearing.
            ObjectTemplate.Of<SceneInitialize>().Copy<SceneInitialize>(Object).ShowParts().Forget();
            if (Dialog is not null)
                _dialogs.Show(DataOf(Dialog), Dialog).Forget();
        }

        /// <summary>
        /// Chooses the data by the template's name, which must equal the presenter's type name. A
        /// name that isn't listed gets the data for the point exchange, so a new dialog with other
        /// data needs its own arm.
        /// </summary>
        Mirel.MVRP.Data.DialogData DataOf(ObjectTemplate dialog)
        {
            // The first offer set up is the one for unit_0004, and the confirmation below shows
            // Example.UnitMaster(4), which has that same code.
            var offer = _gachaMasterModel.CeilingItemMasters[0];
            return dialog.Name switch
            {
                nameof(PickUpDetailsDialogPresenter) => new PickUpDetailsDialogData
                {
                    GachaItemRewardMasters = _gachaSceneModel.GachaItemRewardMasters,
                },
                nameof(PointExchangeConfirmDialogPresenter) => new GachaExchangeConfirmDialogData
                {
                    CeilingItemMaster = offer,
                    UnitMaster = Example.UnitMaster(4),
                    InventoryPoint = 12_345,
                    EndTime = new(2031, 5, 20, 15, 0, 0),
                },
                _ => new GachaExchangeDialogData
                {
                    GachaMaster = _gachaSceneModel.CurrentGachaMaster!,
                    GachaCeilingMaster = _gachaSceneModel.GachaCeilingMaster!,
                },
            };
        }

        void SetMasters()
        {
            // The position decides everything else: entry i becomes gacha_000{i + 1}, and its
            // step, buttons, tab and priority are derived from the same i. Reordering the names
            // therefore moves them to other settings.
            string[] names =
            [
                "星ふる夜市ガチャ",
                "赤の夜、火の粉ガチャ",
                "シールの小袋",
                "旅立ちガチャ",
                "とても長い名前がついた島めくりガチャ",
            ];
            _gachaMasterModel.MastersSetup<GachaTabMaster>([
                new() { Code = "a", Name = "ユニット" },
                new() { Code = "b", Name = "シール" },
                new() { Code = "c", Name = "おみくじ" },
            ]);
            // Tab a gets the first, third and fifth gacha, c the second and b the fourth, so no
            // tab is empty. Priorities fall from 9 to 5 in the order of the names, and the third
            // alone has no ceiling.
            _gachaMasterModel.MastersSetup<GachaMaster>([
                .. names.Select(
                    static (name, i) =>
                        new GachaMaster
                        {
                            Code = $"gacha_000{i + 1}",
                            Name = name,
                            GachaTabCode =
                                i == 3 ? "b"
                                : i == 1 ? "c"
                                : "a",
                            GachaCeilingCode = i == 2 ? "" : "ceiling",
                            AssetName = "home_bg_0003_night",
                            BannerAssetName = $"gacha_000{i + 1}_banner",
                            SubAssetName = $"gacha_000{i + 1}_sub",
                            DetailButton = true,
                            Priority = 9 - i,
                        }
                ),
            ]);
            _gachaMasterModel.MastersSetup<GachaCeilingMaster>([new() { Code = "ceiling" }]);
            // Each gacha has one step, and its code must match the GachaStepCode that Buttons
            // writes.
            _gachaMasterModel.MastersSetup<GachaStepMaster>([
                .. names.Select(
                    static (_, i) =>
                        new GachaStepMaster
                        {
                            Code = $"step{i + 1}",
                            GachaCode = $"gacha_000{i + 1}",
                            Count = 1,
                        }
                ),
            ]);
            _gachaMasterModel.MastersSetup<GachaButtonMaster>([.. names.SelectMany(static (_, i) => Buttons(i))]);
            // Built from the buttons now in the model, so it has to follow the line that sets
            // them. Five gachas with two buttons each give ten picks, which all draw from the same
            // pool.
            _gachaMasterModel.MastersSetup<GachaPickMaster>([
                .. _gachaMasterModel.ButtonMasters.Select(static button => new GachaPickMaster
                {
                    GachaButtonCode = button.Code,
                    GachaItemGroupCode = "pool",
                    Count = 1,
                }),
            ]);
            // Holds the items that prices, pick-ups and offers refer to. Units and seals have no
            // name here; their KindCode equals the code of a unit or seal in the tables filled
            // next.
            _itemMasterModel.MastersSetup<ItemMaster>([
                Item("gem", "ジェム", ItemMaster.ITEM_KIND.FreeGem),
                Item("ticket", "めくりチケット", ItemMaster.ITEM_KIND.CommonGachaTicket),
                Item("unit_0004", "", ItemMaster.ITEM_KIND.Unit),
                Item("unit_0005", "", ItemMaster.ITEM_KIND.Unit),
                Item("seal_0007", "", ItemMaster.ITEM_KIND.Seal),
            ]);
            // Numbers 1 to 20 include unit_0004 and unit_0005, which the pick-ups name; the seals
            // on the next line likewise include seal_0007.
            _unitMasterModel.MastersSetup<UnitMaster>([.. Enumerable.Range(1, 20).Select(Example.UnitMaster)]);
            _sealMasterModel.MastersSetup<SealMaster>([.. Enumerable.Range(1, 20).Select(Example.SealMaster)]);
            _gachaMasterModel.MastersSetup<GachaItemMaster>([PickUp("unit_0004"), PickUp("unit_0005"), PickUp("seal_0007")]);
            _gachaMasterModel.MastersSetup<GachaCeilingItemMaster>([
                Offer("unit_0004", 200, 1),
                Offer("seal_0007", 100, 3),
                Offer("ticket", 10, 0),
            ]);
        }

        /// <summary>
        /// Yields the single and the ten-draw button for a zero-based gacha index. Index 2 gives
        /// x3_1 for 120 tickets with a limit of 1, and x3_10 for 1200 gems with a limit of 10.
        /// Index 0 also gets a first single draw at 0 gems; the other buttons have no first price.
        /// </summary>
        static IEnumerable<GachaButtonMaster> Buttons(int gacha)
        {
            foreach (var draws in (int[])[1, 10])
                yield return new()
                {
                    Code = $"x{gacha + 1}_{draws}",
                    GachaCode = $"gacha_000{gacha + 1}",
                    GachaStepCode = $"step{gacha + 1}",
                    AssetName = $"gacha_button_{draws}",
                    BuyLimit = gacha == 2 ? draws : 0,
                    Comment = draws == 1 ? "1日1回無料！" : "SR以上が1枠確定！",
                    Requires = [new() { ItemCode = draws == 1 && gacha == 2 ? "ticket" : "gem", ItemAmount = draws * 120 }],
                    FirstRequires = draws == 1 && gacha == 0 ? [new() { ItemCode = "gem", ItemAmount = 0 }] : [],
                };
        }

        static ItemMaster Item(string code, string name, ItemMaster.ITEM_KIND kind) =>
            new()
            {
                Code = code,
                Name = name,
                Kind = kind,
                KindCode = code,
                AssetNameText = code,
            };

        /// <summary>
        /// The group code must be the pool that the picks name, or the pick-ups would belong to no
        /// button.
        /// </summary>
        static GachaItemMaster PickUp(string item) =>
            new()
            {
                Code = item,
                GroupCode = "pool",
                RecommendAssetName = $"gacha_recommend_{item}",
                Rewards = [new() { GachaItemCode = item, ItemCode = item }],
            };

        /// <summary>
        /// Ties the offer to the one ceiling set up above and gives out a single piece of the item
        /// for the points.
        /// </summary>
        static GachaCeilingItemMaster Offer(string item, int points, int limit) =>
            new()
            {
                Code = item,
                GachaCeilingCode = "ceiling",
                RequiredPoint = points,
                ExchangeLimit = limit,
                Rewards = [new() { ItemCode = item, ItemAmount = 1 }],
            };
    }

    /// <summary>The same draw on the stages of a gacha with fireworks.</summary>
    sealed class Festival(StateEnum state) : Component
    {
        [Inject]
        readonly GachaResultSceneModel _model;

        protected override void OnCreated()
        {
            Place.Stretch();
            // The draw is stored before any presenter is added, so they find a filled model when
            // they are created.
            Result.Fill(_model, 10);
            var (box, lineUp) = (new GachaResult_01OpenBoxPresenter(), new GachaResult_02DravelsVariantPresenter());
            this.Put(
                Fireworks.Sky(),
                box,
                lineUp,
                new GachaResultWaitClickPresenter(),
                new GachaResult_04ShowResultPresenter(),
                new GachaResult_05ShowAllItemsPresenter(),
                new GachaResult_06ButtonsPresenter()
            );
            Start(box, lineUp).Forget();
        }

        /// <summary>
        /// Gives both stages their festival templates before the state changes. The box is awaited,
        /// so the jump to the wanted state can't overtake its preparation.
        /// </summary>
        async Task Start(GachaResult_01OpenBoxPresenter box, GachaResult_02DravelsVariantPresenter lineUp)
        {
            await box.InitializeAsync(new("Rocket", static () => Fireworks.Box(isSpecial: false)));
            lineUp.Initialize(new("Lanterns", Fireworks.LineUp));
            _model.SetState(state);
        }
    }

    /// <summary>A draw of ten, from one of its stages on.</summary>
    sealed class Result(StateEnum state, int count = 10) : Component
    {
        [Inject]
        readonly GachaResultSceneModel _model;

        public bool IsSpecial { get; init; }

        protected override void OnCreated()
        {
            Place.Stretch();
            Fill(_model, count);
            // Comes after Fill, so the sample's own choice is the last thing written before the
            // presenters are added.
            _model.DecisionSpecialBox = IsSpecial;
            this.Put(new GachaResultBGPresenter(), new SceneInitializeInResult());
            Start().Forget();
        }

        /// <summary>
        /// Stores the confirmed offer and the results, then leaves the model in Initializing. Both
        /// Start methods move on from there once their presenters are ready, so each sample shows a
        /// real change of state.
        /// </summary>
        public static void Fill(GachaResultSceneModel model, int count)
        {
            model.SetGachaConfirmDialogData(TenDraws());
            model.SetGachaResult([], [], [.. Enumerable.Range(1, count).Select(Pick)], [Example.Item(3, 1200)]);
            model.SetState(StateEnum.Initializing);
        }

        async Task Start()
        {
            // Finds the initialiser that OnCreated has just added and waits for its opening
            // transition; only then does the chosen stage begin.
            await Object.GetInChildren<SceneInitializeInResult>()!.PrevShowTransition();
            _model.SetState(state);
        }

        /// <summary>
        /// Numbers with remainder 1 by three are units, the others seals: of ten, 1, 4, 7 and 10
        /// are units. Even numbers are new. Remainder 1 by four adds an exchange, so 1, 5 and 9
        /// bring 50, 250 and 450 items.
        /// </summary>
        static RewardItem2DTO Pick(int number) =>
            new(
                new RewardItemPartDTO
                {
                    UnitMaster = number % 3 == 1 ? Head(number) : null,
                    SealMaster = number % 3 == 1 ? null : Example.SealMaster(number),
                    IsNew = number % 2 == 0,
                    Quantity = 1,
                    LimitBreakCount = number,
                    ExchangeItems =
                        number % 4 == 1
                            ?
                            [
                                new()
                                {
                                    // Must be the code of Example.ItemMaster(3), which is attached
                                    // two lines down.
                                    ItemCode = "item_0003",
                                    ItemAmount = 50 * number,
                                    ItemMaster = Example.ItemMaster(3),
                                },
                            ]
                            : [],
                }
            );

        /// <summary>
        /// Copies just these fields of the example unit and sets the category anew. Of the units
        /// that Pick asks for in a draw of ten, only number 7 is a Head; 1, 4 and 10 are Angels.
        /// </summary>
        static UnitMaster Head(int number)
        {
            var unit = Example.UnitMaster(number);
            return new()
            {
                Code = unit.Code,
                AssetName = unit.AssetName,
                Name = unit.Name,
                Rarity = unit.Rarity,
                Category = number == 7 ? UnitEnum.CATEGORY.Head : UnitEnum.CATEGORY.Angel,
            };
        }
    }

    sealed class Log : Component
    {
        protected override void OnCreated()
        {
            Place.Stretch();
            // The log lines carry only codes, so the tables must be filled before the view shows
            // them. Numbers 1 to 20 cover each code used in Line.
            Example.SetTables();
            var view = new View.Gacha.LogDialogView();
            this.Put(Ui.Backdrop(Art.Land.Meadow, 5), view);
            view.Show([.. Enumerable.Range(1, 30).Select(Line)]);
        }

        static GachaLogDTO Line(int number)
        {
            var line = new GachaLogDTO
            {
                GachaName = "星ふる夜市ガチャ",
                ItemCode = number % 3 == 0 ? "item_0001" : "",
                SealCode = number % 3 == 1 ? "seal_0007" : "",
                UnitCode = number % 3 == 2 ? "unit_0004" : "",
                ExchangeItemCode = number % 4 == 0 ? "item_0002" : "",
                ExchangeItemAmount = 50,
                CreatedAtText = "2031-05-14 12:00:00",
            };
            // Built by hand rather than read from an answer, so the hook is called here, once the
            // date's text is set.
            line.OnAfterDeserialize();
            return line;
        }
    }
}
