using Mirel.Engine;
using Mirel.MVRP.View;
using Tarvo.Data.DTO;
using Tarvo.Data.Enum.Shared;
using Tarvo.Data.Master;
using Tarvo.Model;
using Tarvo.Model.Master;
using Tarvo.Presenter.Home;
using Tarvo.View.Home;

namespace Tarvo.Shared;

sealed class HomeSamples : ISampleSource
{
    public void AddSamples()
    {
        Samples.Add("home", static () => new Sample());
        Samples.Add("home-long", static () => new Sample { IsLong = true });
        Samples.Add("home-shore", static () => new Sample { Background = "home_bg_0004_cape" });
        Samples.Add("home-seal-setting", static () => new Sample { Part = SealSettingPresenter.PartName });
        Samples.Add("home-background-setting", static () => new Sample { Part = BackgroundSettingPresenter.PartName });
        Samples.Add("home-picture-alone", static () => new Sample { Part = UIActivePresenter.PartName });
        AddPopup<HomePopup_ExpiringItemDialogPresenter>("home-expiring-items", HomePopupDTO.ForItemNearExpired([.. Items(6)]));
        AddPopup<HomePopup_RankingRewardDialogPresenter>(
            "home-ranking-reward",
            HomePopupDTO.PackingRankingReward("mini_game", [new("ranking", 12_345, [.. Items(6)]), new("ranking", 1, [.. Items(1)])])
        );
        AddPopup<HomePopup_HomeInformationDialogPresenter>(
            "home-information-loading",
            new() { PopupKind = HomePopupDTO.PopupKindEnum.TransitionPopup, CommandValueCodes = ["", "見にいく"] }
        );

        static IEnumerable<ItemDTO> Items(int count) =>
            Enumerable.Range(1, count).Select(static number => Example.Item(number, number * 1200));

        static void AddPopup<TDialog>(string name, HomePopupDTO popup)
            where TDialog : Component, new() =>
            Samples.AddDialog(name, ObjectTemplate.Of<TDialog>(), new Data.HomePopupDialogData { HomePopupDTO = popup });
    }

    /// <summary>The home screen of a player who exists only here.</summary>
    sealed class Sample : Component
    {
        static readonly string[] _backgrounds = ["home_bg_0001_meadow", "home_bg_0002_dusk", "home_bg_0003_night", "home_bg_0004_cape"];

        /// <summary>The seals in their places; 0 for an empty one.</summary>
        static readonly int[] _seals = [2, 5, 11, 7, 14, 0, 0];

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
        readonly SealMasterModel _sealMasterModel;

        [Inject]
        readonly PlayerMasterModel _playerMasterModel;

        [Inject]
        readonly HomeMasterModel _homeMasterModel;

        public bool IsLong { get; init; }
        public string Background { get; init; } = _backgrounds[0];

        /// <summary>What is open instead of the buttons.</summary>
        public string Part { get; init; } = "";

        protected override void OnCreated()
        {
            Place.Stretch();
            SetTables();
            SetPlayer();
            SetHome();
            var view = new ObjectTemplate("Home", static () => new HomeView()).Copy<HomeView>(Object);
            ObjectTemplate.Of<HomeWorld>().Copy(Object.Stage!.Scenes.Find("World"));
            if (Part.Length > 0)
                Open(view.Get<ViewComponent>()!).Forget();
        }

        async Task Open(ViewComponent parts)
        {
            await Wait.NextFrame(Gone);
            parts.ShowComponent(Part).Forget();
            await parts.HideComponents();
            parts.ShowComponent(Part).Forget();
        }

        void SetTables()
        {
            Example.SetTables();
            _sealMasterModel.MastersSetup<SealMaster>([.. Enumerable.Range(1, 20).Select(WithUnit)]);
            _playerMasterModel.MastersSetup<PlayerLevelStatusMaster>([
                new() { Level = 42, Exp = 3300 },
                new() { Level = 43, Exp = 3400 },
                new() { Level = 999, Exp = 99_999_999 },
            ]);
            _homeMasterModel.MastersSetup<HomeBackgroundMaster>([
                .. _backgrounds.Select(static code => new HomeBackgroundMaster { Code = code, AssetName = code }),
            ]);

            static SealMaster WithUnit(int number)
            {
                var seal = Example.SealMaster(number);
                return new()
                {
                    Code = seal.Code,
                    AssetName = seal.AssetName,
                    Name = seal.Name,
                    Rarity = seal.Rarity,
                    Kind = seal.Kind,
                    UnitCode = number == 2 ? "unit_0007" : "",
                };
            }
        }

        void SetPlayer()
        {
            _applicationConfigModel.SetConfig(new() { MaxRecoverStamina = 140 });
            var player = new PlayerDTO
            {
                Name = IsLong ? "ながいなまえのひと" : "ネルフィ",
                Level = IsLong ? 999 : 42,
                Exp = IsLong ? 99_999_999 : 2050,
                Stamina = IsLong ? 9999 : 118,
            };
            _playerDataModel.SetDataAtLogin(player, new() { Free = IsLong ? 2_000_000_000 : 12_000, Paid = 480 });
            _profileModel.UpdateProfile(ProfileDTO.CreateDummy("", "unit_0007", "", "", UnitEnum.VARIATION.ORIGINAL));
            _sealModel.SetSealsAtLogin([.. Enumerable.Range(1, 20).Select(Example.Seal)]);
            foreach (var seal in _sealModel.Seals)
                seal.SetHasUnitSD(true);
        }

        void SetHome()
        {
            _homeModel.SetHomeSetting(new() { HomeBackgroundCode = Background, ReservedHomeBackgroundCode = Background });
            _homeModel.SetHomeBackgrounds([.. _backgrounds.Select(static code => new HomeBackgroundDTO { HomeBackgroundCode = code })]);
            _homeModel.SetHomeSeals([
                .. _seals.Select(
                    static (seal, index) =>
                        new HomeSealDTO
                        {
                            Index = index,
                            SealCode = seal == 0 ? "" : $"seal_{seal:D4}",
                            XPos = HomeSealDTO.DEFAULT_POSITION[index].X,
                            YPos = HomeSealDTO.DEFAULT_POSITION[index].Y,
                        }
                ),
            ]);
            _homeModel.SetMasters();
            _homeSceneModel.Take(
                new()
                {
                    PresentBoxReceivableCount = IsLong ? 12_345 : 3,
                    MissionRewardReceivableCount = IsLong ? 128 : 12,
                    NewCmsIds = [1],
                }
            );
        }
    }
}
