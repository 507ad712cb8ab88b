using Mirel.Engine;
using Mirel.MVRP;
using Mirel.MVRP.Data;
using R3;
using Tarvo.Data.DTO;
using Tarvo.Model;
using Tarvo.Model.Battle;
using Tarvo.View.Battle;
using static Tarvo.Model.Battle.PlayerPartyModel;

namespace Tarvo.Presenter.Battle;

/// <summary>The battle waits: look at everybody, go on, or give up.</summary>
public sealed class PauseDialogPresenter : BaseDialogPresenter<PauseDialogView>
{
    public static readonly ObjectTemplate Template = ObjectTemplate.Of<PauseDialogPresenter>("PauseDialog");
    const string SurrenderDialog = "SurrenderDialog";
    const string RetryDialog = "RetryDialog";

    [Inject]
    readonly Models _models;

    [Inject]
    readonly BattleConfigDialogModel _battleConfigModel;

    public PauseDialogPresenter()
    {
        _view.CloseRequested = () => GoOn().Forget();
        _simpleMessageDialogDataList.AddRange(
            new()
            {
                DataUniqueName = SurrenderDialog,
                TitleText = "あきらめる",
                MessageText =
                    "この バトルを あきらめますか？\nごほうびは もらえず、出発のときに つかった\nスタミナや アイテムは もどりません。",
                Buttons = ButtonMode.BUNDLE_YES_NO,
                YesButtonLabel = "あきらめる",
                NoButtonLabel = "やめておく",
            },
            new()
            {
                DataUniqueName = RetryDialog,
                TitleText = "やりなおす",
                MessageText = "この バトルを やめて\nはじめから やりなおしますか？",
                Buttons = ButtonMode.BUNDLE_YES_NO,
                YesButtonLabel = "やりなおす",
                NoButtonLabel = "やめておく",
            }
        );
    }

    CoreModel Core => _models.CoreModel;
    bool IsRunning => Core.CurrentStatus == CoreModel.STATUS.LOOP;

    public override void Initialize(DialogData? data)
    {
        _view.Initialize(Core.IsAllOutBattle);
        ShowUnits();
        _view.SurrenderButtonObservable.Subscribe(_ => OnSurrender());
        _view.CloseButtonObservable.Subscribe(_ => GoOn().Forget());
        _view.OptionButtonObservable.Subscribe(_ => OnOption());
    }

    void ShowUnits()
    {
        foreach (var party in Enum.GetValues<PARTY_INDEX>())
            ShowParty(party);
        foreach (var enemy in _models.EnemyPartyModel.WaveUnits.GetValueOrDefault(_models.SceneModel.CurrentWave) ?? [])
            _view.AddEnemyUnit().Initialize(enemy);
        foreach (var seal in _models.SealPoolModel.Hand)
            AddSeal(seal);
    }

    void ShowParty(PARTY_INDEX party)
    {
        if (_models.PlayerPartyModel.GetPartyUnitList(party).Count == 0)
            return;
        foreach (var unit in _models.PlayerPartyModel.GetSlots(party))
            if (unit is not null)
                _view.AddPlayerUnit(party).Initialize(unit);
            else
                _view.AddEmptySlot(party);
    }

    void AddSeal(BattleSealDTO seal) =>
        _view
            .AddSeal(seal.SealMaster?.Name ?? "", $"Lv{seal.Level}", seal.AbilityDescription)
            .Initialize(seal, isSpecial: false, isPause: true);

    async Task GoOn()
    {
        if (!IsRunning)
            _models.SceneModel.UpdatePauseError().Forget();
        else if (!await _models.SceneModel.UpdatePause(isPause: false, isSuspend: false))
            return;
        Answer(ButtonMode.CLOSE);
    }

    void OnSurrender()
    {
        if (IsRunning)
            ShowSimpleDialog(GetSimpleMessageDialogData(Core.IsAllOutBattle ? RetryDialog : SurrenderDialog)!, () => Surrender().Forget())
                .Forget();
        else
            GoOn().Forget();
    }

    async Task Surrender()
    {
        if (Core.RealTimeBattleProxy is not { } proxy || !await proxy.SurrenderCmd())
            return;
        Answer(ButtonMode.CLOSE);
        await _models.SceneModel.UpdatePauseError();
    }

    void OnOption()
    {
        _battleConfigModel.Initialize(SceneCodes.Battle);
        ShowModelDialog(_battleConfigModel);
    }
}
