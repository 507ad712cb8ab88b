using Tarvo.Model;
using Tarvo.Model.Master;
using Tarvo.Shared;
using Tarvo.View;
using static Tarvo.Data.Enum.Shared.TutorialEnum;
using static Tarvo.Model.TutorialSDModel;

namespace Tarvo.Presenter;

/// <summary>Plays the talk of the tutorial's current state, scene by scene. Its owner handles pointing, and what follows a talk.</summary>
public sealed class TutorialTalk : Component, ITalkControl
{
    const string DefaultSDAssetName = "tutorial_mascot";
    const int BetweenTalks = -1;

    [Inject]
    readonly TutorialStateModel _state;

    [Inject]
    readonly TutorialAggregationModel _data;

    [Inject]
    readonly TipsMasterModel _tipsMasterModel;

    [Inject]
    readonly WaitClickModel _waitClickModel;

    readonly TutorialTalkView _view = new();

    /// <summary>The index of the current scene, or <see cref="BetweenTalks"/>.</summary>
    readonly ReactiveProperty<int> _dialogueCount = new(BetweenTalks);
    IReadOnlyList<TutorialNavigatorSceneMaster> _talkSceneMasters = [];
    TutorialNavigatorMaster? _talk;
    CancellationTokenSource? _talking;
    CancellationTokenSource? _tipsImageTokenSource;
    Sequence? _sequence;

    public TutorialTalk() => _view.Object.Add(this);

    public required Action SceneBegins { get; init; }

    /// <summary>Points at something, and completes when the talk may go on.</summary>
    public required Func<CancellationToken, Task> Focus { get; init; }

    public required Func<Task> Ended { get; init; }

    /// <summary>Whether taps are ignored.</summary>
    public Func<bool> IsHeld { get; set; } = static () => false;

    public bool IsTalking { get; private set; }
    public bool IsShaded => _view.IsShaded;
    public Observable<int> DialogueCountUpObservable => _dialogueCount;

    TutorialNavigatorMaster? CurrentTalk =>
        _state.CurrentState switch
        {
            STATE.PARTY_EDIT => _data.GetTutorialNavigatorMasterByPartyState(_state.PartyEditState),
            STATE.BATTLE => _data.GetTutorialNavigatorMasterByBattleState(_state.BattleState),
            STATE.GACHA => _data.GetTutorialNavigatorMasterByGachaState(_state.GachaState),
            var state => _data.GetTutorialNavigatorMasterByState(state),
        };

    /// <summary>A script that waits for a tap resumes only after the next line has been set up, so that it can hide that line.</summary>
    protected override void OnCreated() =>
        DialogueCountUpObservable
            .Where(static count => count != BetweenTalks)
            .Subscribe(count =>
            {
                NextTalkScene(count, _talking!.Token).Forget();
                _waitClickModel.Resume();
            })
            .AddTo(this);

    /// <summary>Completes when the first scene has begun. Does nothing if the talk is running. A talk without rows ends at once.</summary>
    public async Task StartTalkScene()
    {
        var talk = CurrentTalk;
        if (IsTalking && talk == _talk)
            return;
        (_talk, IsTalking, _dialogueCount.Value) = (talk, true, BetweenTalks);
        var token = Tasks.Renew(ref _talking, Gone).Token;
        _waitClickModel.Reset();
        _sequence?.Kill();
        _sequence = null;
        _view.ShowBlackTapGuard();
        _view.UpdateTalkButtonInteractable(false);
        _view.ShowTalkButton();
        _view.AreSpeakersShown = true;
        _view.Lift = _state.CurrentState switch
        {
            STATE.DIRECTION_BATTLE or STATE.BATTLE => TutorialTalkView.OverField,
            STATE.PARTY_EDIT when _state.IsFinishPartyEdit => TutorialTalkView.OverDeck,
            _ => 0,
        };
        _talkSceneMasters = talk is null ? [] : _data.GetTutorialNavigatorSceneMastersByCode(talk.Code) ?? [];
        await LoadFigures(_talkSceneMasters, talk?.AssetName);
        token.ThrowIfCancellationRequested();
        CountUp();
    }

    async Task LoadFigures(IReadOnlyList<TutorialNavigatorSceneMaster> scenes, string? talkFigure)
    {
        List<string> codes = [.. scenes.Select(static scene => scene.NavigatorAssetCode).Where(static code => code.Length > 0).Distinct()];
        if (codes.Count == 0)
            codes.Add(string.IsNullOrEmpty(talkFigure) ? DefaultSDAssetName : talkFigure);
        await Task.WhenAll(_view.NavigatorSets.Zip(codes, async (slot, code) =>
            {
                if (slot.SDModel.CurrentSDAssetName != code && await _view.LoadPrefabAsset(code + "_Control") is var figure && !IsGone)
                    slot.SetFigure(figure, code);
            }));
    }

    void CountUp() => _dialogueCount.Value++;

    /// <summary>Shows a scene until the player has responded. Skips a scene without rows, and ends the talk after the last one.</summary>
    async Task NextTalkScene(int count, CancellationToken token)
    {
        if (_talkSceneMasters.ElementAtOrDefault(count) is not { } scene)
        {
            (IsTalking, _dialogueCount.Value) = (false, BetweenTalks);
            _view.HideTalkButton();
            await Ended();
            return;
        }
        if (_data.GetTutorialSceneDataMastersByState(scene.Code) is { Count: > 0 } rows)
        {
            var hasFocus = rows.Any(static row => row.SceneType == SceneType.FOCUS);
            BeforeSetSceneProcess(hasFocus);
            await SetTalkScene(scene, rows, token);
            Log.Info($"The guide has said {scene.Code}.");
            await (hasFocus ? Focus(token) : WaitTap(token));
        }
        CountUp();
    }

    public async Task WaitTap(CancellationToken token)
    {
        _view.UpdateTalkButtonInteractable(true);
        await _view.DialogueButtonObservable.FirstAsync(_ => !IsHeld(), token);
        _view.UpdateTalkButtonInteractable(false);
    }

    void BeforeSetSceneProcess(bool hasFocus)
    {
        _view.ShowTalkButton();
        _tipsImageTokenSource?.Cancel();
        SceneBegins();
        // Between two scenes that point at something, the message stays where it is.
        if (!hasFocus || _dialogueCount.Value == 0)
            _view.StepAsideFrom(null);
    }

    /// <summary>Completes when everything in the scene has appeared. Of several rows of a kind, the last counts.</summary>
    async Task SetTalkScene(TutorialNavigatorSceneMaster scene, IReadOnlyList<TutorialSceneDataMaster> rows, CancellationToken token)
    {
        var sequence = NewSequence().Insert(0, _view.FadeShade(1));
        _view.OpenTips(sequence, SetTipsImage(rows.LastOrDefault(static row => row.SceneType == SceneType.TIPS), token));
        var (slot, kind) = (NavigatorSetOf(scene), SDAnimationKind.IDLE);
        if (rows.LastOrDefault(static row => row.SceneType == SceneType.SERIF) is { } line)
        {
            kind = SetNavigator(slot, scene, line);
            _view.OpenMessage(sequence, SetMessage(scene, line));
        }
        if (slot.IsShown)
            slot.Play(sequence, kind);
        await sequence.ToTask(token);
        if (kind == SDAnimationKind.EXIT)
            slot.IsShown = false;
    }

    /// <summary>Returns the slot with the scene's figure, or the first one if the scene names none.</summary>
    NavigatorSet NavigatorSetOf(TutorialNavigatorSceneMaster scene) =>
        _view.NavigatorSets.FirstOrDefault(slot =>
            scene.NavigatorAssetCode is { Length: > 0 } code && slot.SDModel.CurrentSDAssetName == code
        ) ?? _view.NavigatorSets[0];

    static SDAnimationKind SetNavigator(NavigatorSet slot, TutorialNavigatorSceneMaster scene, TutorialSceneDataMaster line) =>
        (slot.IsShown, line.EffectKey) switch
        {
            (true, EffectKind.SLIDE_OUT) => SDAnimationKind.EXIT,
            (false, EffectKind.SLIDE_IN) => slot.AppearanceNavigatorSetting(isMascot: scene.NavigatorAssetCode.Length == 0, line.Position),
            _ => SDAnimationKind.IDLE,
        };

    /// <returns>Whether the line has a text. Without one, it only moves its speaker.</returns>
    bool SetMessage(TutorialNavigatorSceneMaster scene, TutorialSceneDataMaster line)
    {
        _view.SetMessagePosition(line.Position);
        if (line.TypeValue.Length == 0)
            return false;
        var address = _dialogueCount.Value == 0 && _state.CurrentState == STATE.AFTER_PLAYER_NAME ? _state.PlayerName : "";
        _view.SetMessage(scene.NavigatorName, address + line.TypeValue);
        return true;
    }

    /// <returns>Whether a picture is being loaded.</returns>
    bool SetTipsImage(TutorialSceneDataMaster? row, CancellationToken token)
    {
        if (row is null || _tipsMasterModel.GetTipsMasterByCode(row.TypeValue) is not { } tips)
            return false;
        _view.SetTipsImage(tips.AssetName, row.Position, Tasks.Renew(ref _tipsImageTokenSource, token).Token).Forget();
        return true;
    }

    /// <summary>Stops running animations where they are. The new ones use real time, because a battle is paused during a talk.</summary>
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

    /// <summary>Sends all speakers off the screen. The next one makes a new entrance.</summary>
    void SendAway(Sequence sequence)
    {
        var leaving = _view.NavigatorSets.Where(static slot => slot.IsShown).ToList();
        leaving.ForEach(slot => slot.Play(sequence, SDAnimationKind.EXIT));
        sequence.OnComplete(() => leaving.ForEach(static slot => slot.IsShown = false));
    }

    public async Task CloseMessage()
    {
        var sequence = NewSequence();
        _view.StepAsideFrom(null);
        _view.OpenMessage(sequence, false);
        await sequence;
    }

    /// <summary>Removes the speakers and the message, and unblocks the screen, unless the next talk begins meanwhile.</summary>
    public async Task HideTutorialNavigator(float shadeSeconds = TutorialTalkView.GrayOutDuration)
    {
        var sequence = NewSequence().Insert(0, _view.FadeShade(0, shadeSeconds));
        SendAway(sequence);
        _view.OpenMessage(sequence, false);
        _view.OpenTips(sequence, false);
        await sequence;
        if (sequence == _sequence)
            _view.HideFocusTapGuard();
    }

    /// <summary>Releases the figures and pictures, which the next talk loads again. Does nothing during a talk.</summary>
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
            HideTutorialNavigator().Forget();
            return;
        }
        _view.AreSpeakersShown = false;
        _view.HideTalkButton();
        _view.HideFocusTapGuard();
    }

    /// <summary>Taps count only once the script waits for one. An earlier tap would leave it waiting for a line that is gone.</summary>
    public void ShowTalkScene()
    {
        if (!IsTalking)
            return;
        _view.ShowBlackTapGuard();
        _view.FadeShade(1).Unscaled().OnComplete(() => _view.AreSpeakersShown = true);
    }

    public void TalkButtonActive() => _view.ShowTalkButton();

    public void TalkButtonInactive() => _view.HideTalkButton();
}
