/*
 * Registers the profile dialogs, the profile picture and the card with seals, all for one made-up
 * player. Sample fills the master tables, then the belongings, then the profile, and only then
 * runs the action given to its constructor, which decides what to show. Open shows a dialog and
 * presses named controls in it, so a sample can start deep inside a screen. The rows and
 * belongings refer to each other by codes such as "title_0005", so the counts in the tables and
 * the codes in the profile must be changed together.
 */
using Mirel.MVRP.Data;
using Tarvo.Art;
using Tarvo.Data.Json;
using Tarvo.Model;
using Tarvo.Model.Master;
using Tarvo.Presenter.Shared;
using Tarvo.View.Shared;
using Kind = Tarvo.Data.Master.ItemMaster.ITEM_KIND;

namespace Tarvo.Shared;

sealed class ProfileSamples : ISampleSource
{
    public void AddSamples()
    {
        Samples.Add("profile", static () => new Sample(static sample => sample.OpenCard()));
        Samples.Add("profile-decorating", static () => new Sample(static sample => sample.OpenCard("飾る")));
        Samples.Add("profile-decorating-seals", static () => new Sample(static sample => sample.OpenCard("飾る", "シール")));
        Samples.Add("profile-picture", static () => new Sample(static sample => sample.ShowPicture()));
        Samples.Add("profile-favorite", static () => new Sample(static sample => sample.Open<ProfileConfigDialogPresenter>()));
        Samples.Add("profile-favorite-title", static () => new Sample(static sample => sample.Open<ProfileConfigDialogPresenter>("称号")));
        Samples.Add("profile-seals", static () => new Sample(static sample => sample.ShowSeals()));
        Samples.Add("profile-seal-select", static () => new Sample(static sample => sample.Open<ProfileSealSelectDialogPresenter>()));
        Samples.AddDialog("notepad", ObjectTemplate.Of<CaptureDialogPresenter>());
    }

    /// <summary>A player who owns a little of everything, with texts of the greatest length.</summary>
    sealed class Sample(Action<Sample> show) : Component
    {
        [Inject]
        readonly ProfileModel _profileModel;

        [Inject]
        readonly ProfileDialogModel _profileDialogModel;

        [Inject]
        readonly UnitModel _unitModel;

        [Inject]
        readonly SealModel _sealModel;

        [Inject]
        readonly UnitMasterModel _unitMasterModel;

        [Inject]
        readonly SealMasterModel _sealMasterModel;

        [Inject]
        readonly ItemMasterModel _itemMasterModel;

        [Inject]
        readonly CollectionMastersModel _collectionMastersModel;

        [Inject]
        readonly PlayerMasterModel _playerMasterModel;

        [Inject]
        readonly CollectionBookModel _collectionBookModel;

        [Inject]
        readonly DialogManager _dialogManager;

        protected override void OnCreated()
        {
            Place.Stretch();
            this.Put(Ui.Backdrop(Land.Meadow, 5));
            // The order matters: the profile looks up masters that SetTables stores, and show
            // expects all of the models to be filled.
            SetTables();
            SetBelongings();
            SetProfile();
            show(this);
        }

        public void OpenCard(params string[] taps) => Open<ProfileDialogPresenter>(taps);

        /// <param name="taps">The buttons and tabs to press, in turn.</param>
        public void Open<T>(params string[] taps)
            where T : Component, new()
        {
            // Not awaited, so the taps can go on while the dialog is open. Tap looks up its first
            // control at once, so the dialog has to be in the display list when Show returns its
            // task.
            _dialogManager.Show(new ProfileDialogData { IsMyProfile = true }, ObjectTemplate.Of<T>()).Forget();
            Tap(taps).Forget();
        }

        async Task Tap(string[] names)
        {
            foreach (var name in names)
            {
                // The last displayed dialog is looked up anew for each name, so when a press opens
                // another dialog, the next name is searched there. A name that is not found ends
                // in a null reference.
                var control = _dialogManager.AllDisplayDialogs[^1].FindDeep(name)!;
                // A tab is switched on directly. A button has to wait until it accepts input,
                // since a dialog that is still opening may not yet do so.
                if (control.Get<Toggle>() is { } tab)
                    tab.IsOn = true;
                else
                {
                    await Wait.Until(() => CanvasGroup.InteractableAt(control), Gone);
                    control.Get<CustomButton>()!.Click();
                }
            }
        }

        /// <summary>
        /// Copies the presenter straight into the sample, without the dialog manager, and starts it
        /// through its own entry for screenshots.
        /// </summary>
        public void ShowPicture() =>
            ObjectTemplate.Of<ProfileDialogPresenter>().Copy<ProfileDialogPresenter>(this).InitializeForScreenshot(new DialogData());

        public void ShowSeals()
        {
            var card = ObjectTemplate.Of<ProfileCardView>().Copy<ProfileCardView>(this).Sized(1500, 940);
            card.UpdateBackgroundImages(_profileModel.Profile.ProfileBackgroundMaster).Forget();
            // The slots come from the dialog's model, which SetProfile has filled. Each seal goes
            // on the card's layer for selected things and is put into editing after it is
            // initialized.
            foreach (var slot in _profileDialogModel.ProfileSeals)
            {
                var seal = ObjectTemplate.Of<ProfileSealPresenter>().Copy<ProfileSealPresenter>(card.LayerOf(isSelected: true));
                seal.Initialize(slot.Index, slot, card.Place);
                seal.SetIsEdit(true);
            }
        }

        /// <summary>
        /// Numbers start at 1 and have four digits: ("title", 9) gives "title_0001" to
        /// "title_0009".
        /// </summary>
        static IEnumerable<string> Codes(string prefix, int count) => Enumerable.Range(1, count).Select(number => $"{prefix}_{number:D4}");

        void SetTables()
        {
            _collectionMastersModel.MastersSetup<CollectionLevelMaster>([.. Kit.WholeWorld.World.Rows<CollectionLevelMaster>()]);
            _unitMasterModel.MastersSetup<UnitMaster>([.. Enumerable.Range(1, 30).Select(Example.UnitMaster)]);
            _sealMasterModel.MastersSetup<SealMaster>([.. Enumerable.Range(1, 30).Select(Example.SealMaster)]);
            _playerMasterModel.MastersSetup<TitleMaster>([
                .. Codes("title", 9)
                    .Select(static code => new TitleMaster
                    {
                        Code = code,
                        AssetName = code,
                        Name = "朝を連れてきた人",
                    }),
            ]);
            _playerMasterModel.MastersSetup<IconFrameMaster>([
                new()
                {
                    Code = "frame",
                    AssetName = "icon_frame_0006",
                    Name = "星くずの額縁",
                },
            ]);
            _playerMasterModel.MastersSetup<ProfileBackgroundMaster>([
                .. Codes("profile_bg", 6)
                    .Select(static code => new ProfileBackgroundMaster
                    {
                        Code = code,
                        AssetName = code,
                        OutlineAssetName = code + "_outline",
                    }),
            ]);
            // The item code follows the pattern of Items below, "item_" and then the code, so it
            // names the item of the first title.
            _playerMasterModel.MastersSetup<EmblemMaster>([new() { Code = "emblem", ItemCode = "item_title_0001" }]);
            _itemMasterModel.MastersSetup<ItemMaster>([
                .. Items(Kind.Unit, "unit", 30),
                .. Items(Kind.Seal, "seal", 30),
                .. Items(Kind.Title, "title", 9),
                .. Items(Kind.ProfileBackground, "profile_bg", 6),
            ]);

            // Makes one item for each code, with KindCode leading back to the row of the same
            // code: "item_seal_0007" stands for "seal_0007".
            static IEnumerable<ItemMaster> Items(Kind kind, string prefix, int count) =>
                Codes(prefix, count)
                    .Select(code => new ItemMaster
                    {
                        Code = "item_" + code,
                        AssetNameText = code,
                        Kind = kind,
                        KindCode = code,
                    });
        }

        void SetBelongings()
        {
            _unitModel.SetUnitsAtLogin([.. Enumerable.Range(1, 30).Select(Example.Unit)]);
            foreach (var unit in _unitModel.Units)
                unit.UnitMaster.OnAfterDeserialize();
            _sealModel.SetSealsAtLogin([.. Enumerable.Range(1, 30).Select(Example.Seal)]);
            _profileModel.SetTitlesAtLogin([.. Codes("title", 9).Select(static code => new TitleDTO { TitleCode = code })]);
            _profileModel.SetProfileBackgroundsAtLogin([
                .. Codes("profile_bg", 6).Select(static code => new ProfileBackgroundDTO { ProfileBackgroundCode = code }),
            ]);
            _profileModel.UpdateIconFrames([new() { IconFrameCode = "frame" }]);
            // Runs after the titles, backgrounds and frames are set, so that all three are in the
            // model by then.
            _profileModel.SetMasters();
            // The third row of the table, which must have at least that many.
            _collectionBookModel.Collection.CollectionLevelCode = Kit.WholeWorld.World.Rows<CollectionLevelMaster>()[2].Code;
        }

        void SetProfile()
        {
            // The frame and emblem codes are those of the only rows that SetTables makes for them.
            var profile = ProfileDTO.CreateDummy("1234567890", "unit_0004", "frame", "emblem", default);
            (profile.PlayerName, profile.Comment) = ("灯台守のソウタロ", "三十文字まで書けるので、ながいながい自己紹介をしてみました。");
            (profile.PlayerLevel, profile.CollectionRank, profile.PowerRank, profile.TitleCode) = (999, 1, 123456, "title_0005");
            profile.SetProfileBackgroundMaster(_playerMasterModel.GetProfileBackgroundMaster("profile_bg_0002")!);
            Decorate(Kind.Unit, "unit_0004", Example.UnitMaster(4), 0, 80, .66f);
            Decorate(Kind.Title, "title_0002", _playerMasterModel.GetTitleMaster("title_0002")!, -280, -240, .9f);
            Decorate(Kind.Seal, "seal_0007", Example.SealMaster(7), 360, -130, .6f);
            // Called by hand, after the three decorations are added, because this profile is built
            // in code and not read from data.
            profile.OnAfterDeserialize();
            // A slot's seal number is its index plus 2, so index 0 gets "seal_0002". The codes
            // have to stay within the thirty seals the player owns.
            foreach (var slot in profile.ProfileSeals.Take(4))
                slot.SealCode = $"seal_{slot.Index + 2:D4}";
            _profileModel.UpdateProfile(profile);
            // The dialog's model takes the slots once their codes are set, then initializes them,
            // and only then can its first slot be selected. At least one slot must exist.
            _profileDialogModel.SetProfileSeals(profile.ProfileSeals);
            _profileDialogModel.InitializeProfileSeals();
            _profileDialogModel.SetSelectedSeal(_profileDialogModel.ProfileSeals[0]);

            void Decorate(Kind kind, string code, Record row, float x, float y, float scale)
            {
                // The first argument is the count before the decoration is added, so the three
                // calls get 0, 1 and 2.
                var decoration = new ProfileDecorationDTO(
                    profile.ProfileDecorations.Count,
                    (int)kind,
                    code,
                    x,
                    y,
                    4,
                    scale,
                    false,
                    default
                );
                decoration.SetMaster(null, row, default, ProfileCard.ScaleOf(kind));
                profile.ProfileDecorations.Add(decoration);
            }
        }
    }
}
