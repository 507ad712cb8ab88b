using Mirel.Engine;
using R3;
using Tarvo.Data.Master;
using Tarvo.Model;
using Tarvo.Model.Master;
using Tarvo.Shared;
using Tarvo.View;
using static Tarvo.Data.Enum.Shared.TutorialEnum;

namespace Tarvo.Presenter;

/// <summary>Plays the talk of the tutorial's current state, scene by scene. What pointing means and what follows a talk is up to its owner.</summary>
public sealed class TutorialTalk : Component, ITalkControl
{
    const string DefaultSDAssetName = "tutorial_mascot";

    [Inject]
    readonly TutorialStateModel _state;

    [Inject]
    readonly TutorialAggregationModel _data;

    [Inject]
    readonly TipsMasterModel _tipsMasterModel;

    [Inject]
    readonly WaitClickModel _waitClickModel;

    readonly TutorialTalkView _view = new();
    TutorialNavigatorMaster? _talk;
    CancellationTokenSource? _talking;
    CancellationTokenSource? _scene;
    Sequence? _sequence;

    public TutorialTalk() => _view.Object.Add(this);

    public required Action SceneBegins { get; init; }

    /// <summary>Points at something, and ends when the talk may go on.</summary>
    public required Func<CancellationToken, Task> Focus { get; init; }

    public required Func<Task> Ended { get; init; }

    /// <summary>Taps don't count while it says so.</summary>
    public Func<bool> IsHeld { get; set; } = static () => false;

    public bool IsTalking { get; private set; }
    public bool IsShaded => _view.IsShaded;

    TutorialNavigatorMaster? CurrentTalk =>
        _state.CurrentState switch
        {
            STATE.PARTY_EDIT => _data.GetTutorialNavigatorMasterByPartyState(_state.PartyEditState),
            STATE.BATTLE => _data.GetTutorialNavigatorMasterByBattleState(_state.BattleState),
            STATE.GACHA => _data.GetTutorialNavigatorMasterByGachaState(_state.GachaState),
            var state => _data.GetTutorialNavigatorMasterByState(state),
        };

    /// <summary>Ends when the first scene has begun. Asking again for the talk that runs changes nothing; one that has no rows is over at once.</summary>
    public async Task StartTalkScene()
    {
        var talk = CurrentTalk;
        if (IsTalking && talk == _talk)
            return;
        (_talk, IsTalking) = (talk, true);
        var token = Tasks.Renew(ref _talking, Gone).Token;
        _waitClickModel.Reset();
        _sequence?.Kill();
        _sequence = null;
        _view.ShowBlackTapGuard();
        (_view.IsTalkButtonInteractable, _view.IsTalkButtonShown, _view.AreSpeakersShown) = (false, true, true);
        var scenes = talk is null ? [] : _data.GetTutorialNavigatorSceneMastersByCode(talk.Code) ?? [];
        await LoadFigures(scenes, talk?.AssetName);
        token.ThrowIfCancellationRequested();
        Play(scenes, token).Forget();
    }

    async Task LoadFigures(IReadOnlyList<TutorialNavigatorSceneMaster> scenes, string? talkFigure)
    {
        List<string> codes = [.. scenes.Select(static scene => scene.NavigatorAssetCode).Where(static code => code.Length > 0).Distinct()];
        if (codes.Count == 0)
            codes.Add(string.IsNullOrEmpty(talkFigure) ? DefaultSDAssetName : talkFigure);
        await Task.WhenAll(_view.NavigatorSets.Zip(codes, async (slot, code) =>
            {
                if (slot.Model.CurrentSDAssetName != code && await _view.LoadPrefabAsset(code + "_Control") is var figure && !IsGone)
                    slot.SetFigure(figure, code);
            }));
    }

    async Task Play(IReadOnlyList<TutorialNavigatorSceneMaster> scenes, CancellationToken token)
    {
        foreach (var (index, scene) in scenes.Index())
        {
            if (_data.GetTutorialSceneDataMastersByState(scene.Code) is not { Count: > 0 } rows)
                continue;
            var shown = SetTalkScene(scene, rows, isFirst: index == 0, Tasks.Renew(ref _scene, token).Token);
            _waitClickModel.Resume();
            await shown;
            Log.Info($"The guide has said {scene.Code}.");
            await (rows.Any(static row => row.SceneType == SceneType.FOCUS) ? Focus(token) : WaitTap(token));
        }
        IsTalking = false;
        _view.IsTalkButtonShown = false;
        _waitClickModel.Resume();
        await Ended();
    }

    public async Task WaitTap(CancellationToken token)
    {
        _view.IsTalkButtonInteractable = true;
        await _view.TalkButtonObservable.FirstAsync(_ => !IsHeld(), token);
        _view.IsTalkButtonInteractable = false;
    }

    /// <summary>Ends when all that the scene shows has come in.</summary>
    async Task SetTalkScene(
        TutorialNavigatorSceneMaster scene,
        IReadOnlyList<TutorialSceneDataMaster> rows,
        bool isFirst,
        CancellationToken token
    )
    {
        SceneBegins();
        _view.IsTalkButtonShown = true;
        if (!rows.Any(static row => row.SceneType == SceneType.FOCUS))
            _view.StepAsideFrom(null);
        var sequence = NewSequence().Insert(0, _view.FadeShade(1));

        var tipsRow = rows.LastOrDefault(static row => row.SceneType == SceneType.TIPS);
        var tips = tipsRow is null ? null : _tipsMasterModel.GetTipsMasterByCode(tipsRow.TypeValue);
        if (tips is not null)
            _view.SetTipsImage(tips.AssetName, tipsRow!.Position, token).Forget();
        _view.OpenTips(sequence, tips is not null);

        NavigatorSet? leaving = null;
        if (rows.LastOrDefault(static row => row.SceneType == SceneType.SERIF) is { } line)
        {
            leaving = SetNavigator(sequence, scene, line);
            _view.SetMessagePosition(line.Position);
            var address = isFirst && _state.CurrentState == STATE.AFTER_PLAYER_NAME ? _state.PlayerName : "";
            if (line.TypeValue.Length > 0)
                _view.SetMessage(scene.NavigatorName, address + line.TypeValue);
            _view.OpenMessage(sequence, line.TypeValue.Length > 0);
        }
        await sequence.ToTask(token);
        leaving?.IsShown = false;
    }

    /// <returns>The slot, if its figure leaves.</returns>
    NavigatorSet? SetNavigator(Sequence sequence, TutorialNavigatorSceneMaster scene, TutorialSceneDataMaster line)
    {
        var code = scene.NavigatorAssetCode;
        var slot = _view.NavigatorSets.FirstOrDefault(slot => code.Length > 0 && slot.Model.CurrentSDAssetName == code)
            ?? _view.NavigatorSets[0];
        if (slot.IsShown && line.EffectKey == EffectKind.SLIDE_OUT)
        {
            slot.Exit(sequence);
            return slot;
        }
        if (slot.IsShown)
            slot.React();
        else if (line.EffectKey == EffectKind.SLIDE_IN)
        {
            slot.SetSize(isMascot: code.Length == 0, line.Position);
            slot.Enter(sequence, line.Position);
        }
        return null;
    }

    /// <summary>What was moving stops where it is. All runs in real time, because a battle stands still during a talk.</summary>
    Sequence NewSequence()
    {
        _sequence?.Kill();
        return _sequence = new Sequence().Unscaled().With(this);
    }

    public void StepAsideFrom(Box area) => _view.StepAsideFrom(area);

    /// <summary>Lets the player see the screen, but not touch it, until the next scene.</summary>
    public void Lighten(float seconds)
    {
        var sequence = NewSequence().Insert(0, _view.FadeShade(0, seconds));
        _view.OpenMessage(sequence, false);
        SendAway(sequence);
    }

    /// <summary>Whoever speaks next comes in again.</summary>
    void SendAway(Sequence sequence)
    {
        var leaving = _view.NavigatorSets.Where(static slot => slot.IsShown).ToList();
        leaving.ForEach(slot => slot.Exit(sequence));
        sequence.OnComplete(() => leaving.ForEach(static slot => slot.IsShown = false));
    }

    public async Task CloseMessage()
    {
        var sequence = NewSequence();
        _view.StepAsideFrom(null);
        _view.OpenMessage(sequence, false);
        await sequence;
    }

    /// <summary>Everybody goes, and the screen is the player's again; unless the next talk begins meanwhile.</summary>
    public async Task Leave(float shadeSeconds = TutorialTalkView.GrayOutSeconds)
    {
        var sequence = NewSequence().Insert(0, _view.FadeShade(0, shadeSeconds));
        SendAway(sequence);
        _view.OpenMessage(sequence, false);
        _view.OpenTips(sequence, false);
        await sequence;
        if (sequence == _sequence)
            _view.HideBlackTapGuard();
    }

    /// <summary>The next talk loads its figures and pictures anew.</summary>
    public void ReleaseAssets()
    {
        if (IsTalking)
            return;
        foreach (var slot in _view.NavigatorSets)
            slot.SetFigure(null, "");
        _view.ReleaseAssets();
    }

    // --- for a script

    public async Task StartTalkScenePublic()
    {
        await StartTalkScene();
        TalkButtonInactive();
    }

    public void HideTalkScene()
    {
        if (!IsTalking)
        {
            Leave().Forget();
            return;
        }
        _view.AreSpeakersShown = _view.IsTalkButtonShown = false;
        _view.HideBlackTapGuard();
    }

    public void ShowTalkScene()
    {
        if (!IsTalking)
            return;
        _view.ShowBlackTapGuard();
        _view.FadeShade(1).Unscaled().OnComplete(() => _view.AreSpeakersShown = true);
    }

    public void TalkButtonActive() => _view.IsTalkButtonShown = true;

    public void TalkButtonInactive() => _view.IsTalkButtonShown = false;
}
