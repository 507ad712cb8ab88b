namespace Tarvo.Model.UnitList;

// Full-screen animations: connects the components that request them with those that play them.
public sealed partial class SceneModel
{
    readonly ReactiveProperty<bool> _playingAttainmentUpAnimation = new(false);
    readonly Signal<string> _inAnimationSdMotion = new();
    readonly Signal _startImpressionUpDirectionSubject = new();
    readonly Signal<int> _startImpressionUpDirectionWithLevelSubject = new();
    readonly Signal<bool> _endImpressionUpDirectionSubject = new();
    readonly Signal<bool> _setTapGuard = new();

    public Observable<bool> SetTapGuardObservable => _setTapGuard;

    public void SetTapGuard(bool flag) => _setTapGuard.Send(flag);

    // --- a new star

    public bool PlayingAttainmentUpAnimation => _playingAttainmentUpAnimation.Value;
    public Observable<bool> OnPlayingAttainmentUpAnimationObservable => _playingAttainmentUpAnimation;

    /// <summary>The motions that the animation requests from the unit's figure.</summary>
    public Observable<string> OnInAnimationSdMotionObservable => _inAnimationSdMotion;

    public void SetPlayingAttainmentUpAnimation(bool isPlaying) => _playingAttainmentUpAnimation.Value = isPlaying;

    public void SetInAnimationSdMotion(string motionName) => _inAnimationSdMotion.Send(motionName);

    // --- the bond

    public Observable<Unit> StartImpressionUpDirectionObservable => _startImpressionUpDirectionSubject;

    /// <summary>The level whose line is to be replayed.</summary>
    public Observable<int> StartImpressionUpDirectionWithLevelObservable => _startImpressionUpDirectionWithLevelSubject;

    /// <summary>True after a new level, false after a replay.</summary>
    public Observable<bool> EndImpressionUpDirectionObservable => _endImpressionUpDirectionSubject;

    /// <summary>Whether the bond dialog has led the player away, and opens again when they return.</summary>
    public bool ShowUnitImpressionLevelUpDialog { get; private set; }

    /// <summary>Whether <see cref="TargetBondQuest"/> has been cleared for the first time, and the screen hasn't shown that yet.</summary>
    public bool PlayBondOpenDirection { get; private set; }
    public QuestDTO? TargetBondQuest { get; private set; }
    public bool IsBondOpenDirection { get; private set; }

    public void StartImpressionUpDirection() => _startImpressionUpDirectionSubject.Send();

    public void StartImpressionUpWithLevelDirection(int level) => _startImpressionUpDirectionWithLevelSubject.Send(level);

    /// <summary>After a new level, the player gets a second to see what it has brought.</summary>
    public async Task EndImpressionUpDirection(bool directionWithLevelUp)
    {
        if (directionWithLevelUp)
        {
            SetTapGuard(true);
            await Wait.Delay(1000);
        }
        _endImpressionUpDirectionSubject.Send(directionWithLevelUp);
    }

    public void SetShowUnitImpressionLevelUpDialog(bool isShow) => ShowUnitImpressionLevelUpDialog = isShow;

    public void ResetShowUnitImpressionLevelUpDialog() => ShowUnitImpressionLevelUpDialog = false;

    public void SetPlayBondOpenDirection(bool play) => PlayBondOpenDirection = play;

    public void SetTargetBondQuest(QuestDTO? quest) => TargetBondQuest = quest;

    public void ResetBondOpenDirectionSetting() => (PlayBondOpenDirection, TargetBondQuest) = (false, null);

    public void SetIsBondOpenDirection(bool flag) => IsBondOpenDirection = flag;
}
