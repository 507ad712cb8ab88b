/*
 * Registers the party editor in its various states, along with the dialogs that belong to it. Most
 * entries build the nested Sample, whose init properties choose the status, the dialog and the
 * long texts. Its OnCreated fills the models and copies the scene, then Show changes the status
 * and opens the dialog a few frames later. The preset detail and the enemy list need no editor
 * behind them, so they get their data from static methods here.
 */
using Tarvo.Model;
using Tarvo.Model.Master;
using Tarvo.Model.PartyEdit;
using Tarvo.Presenter;
using Tarvo.Presenter.PartyEdit;
using Tarvo.Server.Content;
using Tarvo.View.PartyEdit;

namespace Tarvo.Shared;

sealed class PartySamples : ISampleSource
{
    public void AddSamples()
    {
        Samples.Add("party-edit", static () => new Sample());
        Samples.Add("party-edit-long", static () => new Sample { IsLong = true });
        Samples.Add("party-edit-leaders", static () => new Sample { Status = SceneModel.STATUS.Leader });
        Samples.Add("party-edit-units", static () => new Sample { Status = SceneModel.STATUS.Edit });
        Samples.Add("party-auto-formation", static () => new Sample { Dialog = ObjectTemplate.Of<AutoFormationDialogPresenter>() });
        Samples.Add("party-presets", static () => new Sample { Dialog = ObjectTemplate.Of<PresetDialogPresenter>() });
        Samples.Add("party-reset", static () => new Sample { Dialog = ObjectTemplate.Of<ResetConfirmDialogPresenter>() });
        Samples.Add("party-special-abilities", static () =>
            new Sample { Dialog = ObjectTemplate.Of<SelectSpecialAbilityDialogPresenter>() }
        );
        Samples.Add("party-deck-edit", static () => new Sample { Dialog = ObjectTemplate.Of<DeckEditDialogPresenter>() });
        // PicksSeal only has an effect together with a Dialog, because Show returns early when
        // there is none.
        Samples.Add("party-deck-seal", static () => new Sample { Dialog = ObjectTemplate.Of<DeckEditDialogPresenter>(), PicksSeal = true });
        Samples.Add("party-deck-list", static () => new Sample { Dialog = ObjectTemplate.Of<DeckListDialogPresenter>() });
        Samples.AddDialog("party-auto-deck", ObjectTemplate.Of<AutoDeckSetDialogPresenter>());
        DeskSample.AddDialog<PresetDetailDialogPresenter>("party-preset-detail", PresetDetail);
        DeskSample.AddDialog<EnemyInfoDialogPresenter>("party-enemies", Enemies);
        Samples.Add("party-auto-battle", static () => new Sample
            {
                Dialog = ObjectTemplate.Of<AutoBattleConfigDialogPresenter>(),
                DialogData = new AutoBattleConfigDialogData { Quest = new() { QuestCode = Sample.QuestCode } },
            });
    }

    /// <summary>
    /// Each squad starts four units after the last and is one shorter: squad 0 takes units 0 to 3
    /// of the list, squad 1 takes 4 to 6, and squad 2 takes 8 and 9. This shows full and partly
    /// filled squads side by side.
    /// </summary>
    static PartyPresetDetailDialogData PresetDetail() =>
        new()
        {
            PartyPreset = new() { Name = "とても長い名前の編成" },
            UnitDic = Enumerable
                .Range(0, 3)
                .ToDictionary(
                    static squad => squad,
                    static IReadOnlyList<UnitDTO> (squad) => [.. SamplePlayer.Get<UnitModel>().Units.Skip(squad * 4).Take(4 - squad)]
                ),
        };

    static EnemyInfoDialogData Enemies()
    {
        // At least two rows are needed, since the second enemy's code is passed on its own below.
        // The codes must differ, because ToDictionary throws on a repeated key. The numbers by
        // code run 1, 3, 5 and so on, up to 15 for the eighth enemy.
        EnemyUnitMaster[] enemies = [.. WholeWorld.World.Rows<EnemyUnitMaster>().Take(8)];
        return new(
            enemies,
            enemies.Index().ToDictionary(static enemy => enemy.Item.Code, static enemy => 1 + enemy.Index * 2),
            [enemies[1].Code]
        );
    }

    /// <summary>The party editor of a player who owns a lot.</summary>
    sealed class Sample : Component
    {
        /// <summary>
        /// Used by the editor and by the data of the auto battle dialog, so that both speak of the
        /// same quest.
        /// </summary>
        public static readonly string QuestCode = Chapters.QuestCode(2, 5);

        [Inject]
        readonly SceneModel _sceneModel;

        [Inject]
        readonly PartyModel _partyModel;

        [Inject]
        readonly UnitModel _unitModel;

        [Inject]
        readonly SealModel _sealModel;

        [Inject]
        readonly DeckModel _deckModel;

        [Inject]
        readonly PartyPresetModel _partyPresetModel;

        [Inject]
        readonly DeckEditDialogModel _deckEditDialogModel;

        [Inject]
        readonly QuestMasterModel _questMasterModel;

        /// <summary>
        /// Filled by Setup through injection, and first used in Show.
        /// </summary>
        DialogManager _dialogManager = null!;

        public bool IsLong { get; init; }
        public bool PicksSeal { get; init; }
        public SceneModel.STATUS Status { get; init; }
        public ObjectTemplate? Dialog { get; init; }
        public Mirel.MVRP.Data.DialogData? DialogData { get; init; }

        [Inject]
        public void Setup(DialogManager dialogManager) => _dialogManager = dialogManager;

        /// <summary>
        /// The models are filled before the scene is copied, so its presenters find a party and a
        /// quest. Show is started last and not awaited, because it waits for frames that come after
        /// this method.
        /// </summary>
        protected override void OnCreated()
        {
            Place.Stretch();
            SamplePlayer.Enter();
            SetParty();
            var quest = _questMasterModel.GetQuestMaster(IsLong ? WithRule.Code : QuestCode)!;
            if (IsLong)
                SamplePlayer.Lengthen(quest);
            _sceneModel.SetQuestMaster(quest);
            this.Put(Ui.Desk());
            ObjectTemplate.Of<ScenePresenter>().Copy(this);
            ShareHeaderPresenter.Template.Copy(this);
            Show().Forget();
        }

        /// <summary>
        /// First throws if no quest in the world has a rule.
        /// </summary>
        static QuestMaster WithRule => WholeWorld.World.Rows<QuestMaster>().First(static quest => quest.RuleCodes.Count > 0);

        async Task Show()
        {
            // Gives the copied scene a few frames before its status and texts are changed from
            // outside.
            await Wait.Frames(3, Gone);
            _sceneModel.UpdateStatus(Status);
            // The text grows with the square of the index: the squads at 0, 1, 2 and 3 get the
            // sentence 1, 2, 5 and 10 times, which shows both short and overflowing texts.
            if (IsLong)
                foreach (var (index, squad) in Object.GetAllInChildren<PartyView>().Index())
                    squad.SetLeaderText(
                        new() { Description = string.Concat(Enumerable.Repeat("青属性の味方の最大HPを20%上げる。", 1 + index * index)) }
                    );
            if (Status == SceneModel.STATUS.Edit)
                _partyModel.SetSelectUnit(new(0, (int)PartyEnum.POSITION_INDEX.CenterOne, _unitModel.GetUnitByID(2)));
            if (Dialog is null)
                return;
            // The history entry and the original deck are set before the dialog is shown, so they
            // are there when it starts. Party is not null here, because OnCreated called SetParty.
            _deckEditDialogModel.AddHistoryPartyEdit();
            _deckEditDialogModel.SetOriginalDeckBySeals(_partyModel.Party!.PartySeals);
            _dialogManager.Show(DialogData ?? new(), Dialog).Forget();
            if (!PicksSeal)
                return;
            // The seal is picked only after the dialog's model reports that it is initialized.
            // Seal 2 is the one that SetParty puts in the first place of the deck.
            await Wait.Until(() => _deckEditDialogModel.IsInitialized, Gone);
            _deckEditDialogModel.UpdateShowSealDetail(true);
            _deckEditDialogModel.SelectedSeal = _sealModel.GetSealById(2);
        }

        /// <summary>
        /// The party has to be set first, because the presets and the deck are both made from it.
        /// The deck's seals are 2, 5, 8 and 11, and the fifth place gets 0. SetDictionary follows
        /// SetDeckAtLogin so that the deck is already in the model.
        /// </summary>
        void SetParty()
        {
            _partyModel.AutoSetParty(
                new PartyDTO(
                    "",
                    [.. Enumerable.Range(0, 4).Select(Squad)],
                    [.. Enumerable.Range(0, 5).Select(static index => new PartyDeckSealDTO(index == 4 ? 0 : index * 3 + 2, index))]
                )
            );
            _partyPresetModel.SetPartyPresetAtLogin([Preset(1, "朝のパーティ"), Preset(2, "とても長い名前の編成")]);
            _deckModel.SetDeckAtLogin([new(_partyModel.Party!.PartySeals) { Id = 1, Name = "速さのデッキ" }]);
            _deckModel.SetDictionary();
        }

        /// <summary>
        /// Unit IDs count on by four per squad: squad 0 has 1 to 4 and squad 1 has 5 to 8. Squad 2
        /// keeps only 9 and 10, and squad 3 only 13; their other places get 0. In the condition,
        /// &amp;&amp; binds before ||.
        /// </summary>
        static SquadDTO Squad(int squad) =>
            new(
                squad,
                0,
                [
                    .. Enumerable
                        .Range(0, 4)
                        .Select(place => new SquadUnitDTO(
                            squad == 3 && place > 0 || squad == 2 && place > 1 ? 0 : squad * 4 + place + 1,
                            place
                        )),
                ]
            );

        PartyPresetDTO Preset(long id, string name)
        {
            // The ID and name are assigned after SetDummyData, so they are the values that remain,
            // whatever it fills in.
            var preset = new PartyPresetDTO();
            preset.SetDummyData(_partyModel.Party!);
            (preset.ID, preset.Name) = (id, name);
            return preset;
        }
    }
}
