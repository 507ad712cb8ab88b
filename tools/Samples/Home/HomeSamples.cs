/*
 * Registers named samples of the home screen and its popups, and builds the ones that need a
 * prepared scene. AddSamples stores factories, so a screen is put together only when its factory
 * is called. The main sample sets the server time and the world's tables, fills the injected
 * models with an invented player, and only then copies the home view, which finds its data in
 * place. Two smaller components build the announcement and the expiry warning straight from world
 * data. The billboards and the clock come from the same world, so pictures, banners and dates
 * agree.
 */
using Mirel.MVRP.View;
using Tarvo.Model;
using Tarvo.Presenter.Home;
using Tarvo.Server.Api;
using Tarvo.Server.Content;
using Tarvo.Server.Files;
using Tarvo.Server.World;
using Tarvo.View.Home;

namespace Tarvo.Shared;

sealed class HomeSamples : ISampleSource
{
    public void AddSamples()
    {
        // Each lambda is static and creates a new component per call, so no sample carries state
        // over from another one through its fields. What they set in shared places, such as the
        // server time, does outlive them.
        Samples.Add("home", static () => new Sample());
        Samples.Add("home-long", static () => new Sample { IsLong = true });
        Samples.Add("home-night", static () => new Sample { Background = 6 });
        Samples.Add("home-seal-setting", static () => new Sample { Part = SealSettingPresenter.PartName });
        Samples.Add("home-background-setting", static () => new Sample { Part = BackgroundSettingPresenter.PartName });
        Samples.Add("home-picture-alone", static () => new Sample { Part = UIActivePresenter.PartName });
        Samples.Add("home-banner-list", static () => new Sample { ListsBanners = true });
        Samples.Add("home-information", static () => new Announcement());
        Samples.Add("home-expiring-items", static () => new Warning());
        // The popup data is packed here, during registration, and not when the dialog is drawn.
        // Two entries cover both extremes: a five-digit number with six items, and 1 with a single
        // item.
        AddPopup<HomePopup_RankingRewardDialogPresenter>(
            "home-ranking-reward",
            HomePopupDTO.PackingRankingReward("mini_game", [new("ranking", 12_345, [.. Items(6)]), new("ranking", 1, [.. Items(1)])])
        );

        // Numbers run from 1 to count and each quantity is 1,200 times its number, so six items
        // carry 1,200, 2,400 and so on up to 7,200. That gives neighbouring cells different
        // pictures and amounts.
        static IEnumerable<ItemDTO> Items(int count) =>
            Enumerable.Range(1, count).Select(static number => Example.Item(number, number * 1200));

        // Wraps the popup in the dialog data that the home popups share. The new() constraint lets
        // the type argument alone choose the dialog.
        static void AddPopup<TDialog>(string name, HomePopupDTO popup)
            where TDialog : Component, new() =>
            Samples.AddDialog(name, ObjectTemplate.Of<TDialog>(), new Data.HomePopupDialogData { HomePopupDTO = popup });
    }

    static GameWorld World => WholeWorld.World;

    /// <summary>
    /// Builds a new list on each call, evaluated at the world's fixed moment instead of the real
    /// clock, so callers may cut or reorder their copy.
    /// </summary>
    static List<Billboards.Billboard> Boards() => [.. Billboards.On(World, WholeWorld.Now)];

    /// <summary>The picture that the server would return for the banner's address.</summary>
    static Sprite PictureOf(Billboards.Billboard board) => new(Texture.Decode(BillboardPictures.Paint(World, board), board.Code));

    /// <summary>The warning two days before the first of the world's items expires.</summary>
    sealed class Warning : Presenter.BasePresenter
    {
        protected override void OnStarted()
        {
            // Rows without an expiry date are dropped first, which is what makes the forced
            // ExpiredAt below valid. Sorting puts the earliest expiry at index 0, and the world
            // needs at least one such row, or that index throws.
            var items = World
                .Rows<ItemMaster>()
                .Where(static row => row.ExpiredAt is not null)
                .OrderBy(static row => row.ExpiredAt)
                .ToList();
            // The clock has to be set before the dialog opens. If the first item expires on the
            // 10th, the server time becomes the 8th at the same time of day.
            Data.ServerTime.Set(items[0].ExpiredAt!.Value.AddDays(-2));
            this.Put(Ui.Backdrop("cape lighthouse")).Place.Stretch();
            var popup = HomePopupDTO.ForItemNearExpired([.. items.Select(static row => new ItemDTO(row) { Quantity = 1200 })]);
            ShowDialog(new Data.HomePopupDialogData { HomePopupDTO = popup }, ObjectTemplate.Of<HomePopup_ExpiringItemDialogPresenter>());
        }
    }

    sealed class Announcement : Component
    {
        protected override void OnCreated()
        {
            this.Put(Ui.Backdrop("cape lighthouse")).Place.Stretch();
            var view = ObjectTemplate.Of<HomePopup_HomeInformationDialogView>().Copy<HomePopup_HomeInformationDialogView>(this);
            // Uses the first billboard, so at least one must be on at the world's moment; an empty
            // list throws here.
            view.SetImage(PictureOf(Boards()[0]));
            view.SetTransitionButton("見にいく");
        }
    }

    /// <summary>The home screen of an invented player, with the world's own tables.</summary>
    sealed class Sample : Component
    {
        [Inject]
        readonly Model.Home.SceneModel _homeSceneModel;

        [Inject]
        readonly HomeModel _homeModel;

        [Inject]
        readonly PlayerDataModel _playerDataModel;

        [Inject]
        readonly ApplicationConfigModel _applicationConfigModel;

        [Inject]
        readonly ProfileModel _profileModel;

        [Inject]
        readonly SealModel _sealModel;

        [Inject]
        readonly UnitModel _unitModel;

        [Inject]
        readonly CollectionBookModel _collectionBookModel;

        [Inject]
        readonly Model.Master.HomeMasterModel _homeMasterModel;

        /// <summary>
        /// Switches to extreme values for the whole screen: a long name, the highest level, huge
        /// counts and a button in each area. It is for checking that texts still fit.
        /// </summary>
        public bool IsLong { get; init; }
        public bool ListsBanners { get; init; }

        /// <summary>Counted from 1.</summary>
        public int Background { get; init; } = 1;

        /// <summary>The part that is open instead of the buttons.</summary>
        public string Part { get; init; } = "";

        /// <summary>
        /// The order matters. Time and tables come first because the steps after them look up
        /// master rows, the models are filled next, and the view is copied last. FillAllAreas
        /// follows SetTables so that its own button rows are set up after the world's.
        /// </summary>
        protected override void OnCreated()
        {
            Place.Stretch();
            Data.ServerTime.Set(WholeWorld.Now.DateTime);
            World.SetTables();
            if (IsLong)
                FillAllAreas();
            SetPlayer();
            SetHome();
            Arrive();
            var view = new ObjectTemplate("Home", static () => new HomeView()).Copy<HomeView>(Object);
            view.SetUpCampaignButton();
            // The world behind the interface goes into the scene named "World", not under this
            // component, so Object must already be on a stage when this runs.
            ObjectTemplate.Of<HomeWorld>().Copy(Object.Stage!.Scenes.Find("World"));
            // Part is empty by default, which leaves the buttons showing. Opening runs on without
            // being awaited, so OnCreated finishes before the part appears.
            if (Part.Length > 0)
                Open(view.Get<ViewComponent>()!).Forget();
            if (ListsBanners)
                view.BannerList.OpenList(BannerEnum.POSITION.left).Forget();
        }

        async Task Open(ViewComponent parts)
        {
            // Lets a frame pass, so the view copied in OnCreated is past its creation before a
            // part is requested.
            await Wait.NextFrame(Gone);
            parts.ShowComponent(Part).Forget();
            // The hiding is awaited between two requests for the same part, so the second request
            // is made only once HideComponents has finished.
            await parts.HideComponents();
            parts.ShowComponent(Part).Forget();
        }

        void SetPlayer()
        {
            // The limit of 140 gives the usual sample 118 of 140, while the long one holds 9,999
            // and shows stamina far above its limit.
            _applicationConfigModel.SetConfig(new() { MaxRecoverStamina = 140 });
            var player = new PlayerDTO
            {
                Name = IsLong ? "ながいなまえの人" : "ネルフィ",
                Level = IsLong ? World.Rows<PlayerLevelStatusMaster>()[^1].Level : 42,
                Exp = IsLong ? 99_999_999 : 640,
                Stamina = IsLong ? 9999 : 118,
            };
            // The long amount of 2,000,000,000 stays below the largest int, 2,147,483,647, even
            // with the 480 paid added.
            _playerDataModel.SetDataAtLogin(player, new() { Free = IsLong ? 2_000_000_000 : 12_000, Paid = 480 });
            _profileModel.UpdateProfile(ProfileDTO.CreateDummy("", Codes.Unit(7), HomeContent.FirstFrame, "", UnitEnum.VARIATION.ORIGINAL));
            // The literal 1 becomes an Index here, so the usual sample takes the second row and
            // the long one the last. The table needs at least two rows.
            _collectionBookModel.Collection.CollectionLevelCode = World.Rows<CollectionLevelMaster>()[IsLong ? ^1 : 1].Code;
            // Creates units 1 to 12. The profile above uses unit 7, so the unit it shows is among
            // those the player owns. SetMasters follows once the units are in the model.
            _unitModel.SetUnitsAtLogin([.. Enumerable.Range(1, 12).Select(static id => UnitRules.Create(World, id, 1, Codes.Unit(id)))]);
            _unitModel.SetMasters();
            _sealModel.SetSealsAtLogin([.. World.Rows<SealMaster>().Take(20).Select(static row => SealDTO.OtherPlayerData(row, 1, 0))]);
            // The lookup must find the first sticker's seal, since the forced non-null result is
            // used at once. It therefore has to come after the seals are set.
            _sealModel.GetSealByCode(Codes.Seal(LessonContent.FirstStickers[0]))!.SetHasUnitSD(true);
        }

        /// <summary>Shows the world's one limited button in each area that can have some.</summary>
        void FillAllAreas() =>
            _homeMasterModel.MastersSetup<HomeButtonMaster>([
                .. Enum.GetValues<HomeButtonMaster.HOME_BUTTON_POSITION_ENUM>()
                    .Select(static area => new HomeButtonMaster
                    {
                        Code = $"{area}",
                        AssetName = World.Rows<HomeButtonMaster>()[0].AssetName,
                        PositionKind = area,
                    }),
            ]);

        void SetHome()
        {
            var backgrounds = World.Rows<HomeBackgroundMaster>();
            // Background counts from 1 and the rows from 0, so the night sample's 6 reads index 5.
            // Zero, or a number beyond the row count, throws.
            var code = backgrounds[Background - 1].Code;
            _homeModel.SetHomeSetting(new() { HomeBackgroundCode = code, ReservedHomeBackgroundCode = code });
            _homeModel.SetHomeBackgrounds([.. backgrounds.Select(static row => new HomeBackgroundDTO { HomeBackgroundCode = row.Code })]);
            // Makes one seal for each default position. Those with an index below the number of
            // first stickers get that sticker's code, and the rest keep an empty code but still
            // have their index and place. Positions are the defaults in the long sample and come
            // from HomeApi.FirstPlace otherwise.
            _homeModel.SetHomeSeals([
                .. HomeSealDTO
                    .DEFAULT_POSITION.Select((usual, index) => IsLong ? usual : HomeApi.FirstPlace(usual, index))
                    .Select(
                        static (place, index) =>
                            new HomeSealDTO
                            {
                                Index = index,
                                SealCode = index < LessonContent.FirstStickers.Count ? Codes.Seal(LessonContent.FirstStickers[index]) : "",
                                XPos = place.X,
                                YPos = place.Y,
                            }
                    ),
            ]);
            _homeModel.SetMasters();
        }

        /// <summary>The banners have no links, so that none is left out because its gacha can't be checked here.</summary>
        void Arrive()
        {
            var boards = Boards();
            // Keeps the first four billboards and the last one. Nine boards give indexes 0, 1, 2,
            // 3 and 8; with four or fewer, the last appears twice, and an empty list throws.
            boards = [.. boards.Take(4), boards[^1]];
            _homeSceneModel.Take(
                new()
                {
                    HomeBanners = [.. boards.Select(static board => new HomeBannerDTO { AssetURL = board.Path, Position = board.Place })],
                    HomeMiniIcons = [.. MiniIcons.On(World, WholeWorld.Now)],
                    PresentBoxReceivableCount = IsLong ? 12_345 : 3,
                    MissionRewardReceivableCount = IsLong ? 128 : 12,
                    NewCmsIds = [1],
                }
            );
            // Sprites are stored under the same path that went out as AssetURL, so each banner
            // finds its picture without a download. Keep the two keys equal.
            boards.ForEach(board => _homeSceneModel.SetBannerSprite(board.Path, PictureOf(board)));
        }
    }
}
