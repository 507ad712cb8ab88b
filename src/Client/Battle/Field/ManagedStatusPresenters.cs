/*
 * Gives the director of a battle one object through which it sets up the presenters and runs the
 * animations of the whole screen. AllInitialize comes first and completes with the background.
 * From then on, Play and PlayBackground start a state of their animator and complete when it ends,
 * while Trigger starts one without anything to wait for. A special ability is marked by a flag in
 * UIAnimator, and the call that sets it also switches the parts of the screen that depend on it.
 * Most other members hand their call to a single presenter.
 */
using Tarvo.Data.Battle.EventInfo;
using Tarvo.Model.Battle;
using Tarvo.Shared;
using Tarvo.View.Battle;

namespace Tarvo.Presenter.Battle;

/// <summary>Holds all presenters of the battle screen, for the director of the battle.</summary>
public sealed class ManagedStatusPresenters : IBattleStage
{
    const string SpecialAbilityFlag = "SpecialAbilityAnimePlaying_Effect";
    const int DangerLayer = 2;

    /// <summary>The sounds of the announcements, by state.</summary>
    static readonly Dictionary<string, string> _sounds = new()
    {
        ["Start"] = "unlock",
        ["Wave"] = "swing",
        ["BossText"] = "warning",
        ["QuestBuff"] = "buff",
        ["SpecialAbility"] = "open",
    };

    /// <summary>
    /// Used here only for the special ability flag. States are played through UIAnimatorPresenter.
    /// </summary>
    public required Animator UIAnimator { private get; init; }
    public required AnimatorPresenter UIAnimatorPresenter { get; init; }
    public required AnimatorPresenter BGAnimatorPresenter { get; init; }
    public required InfoPresenter InfoPresenter { get; init; }
    public required SealPoolPresenter SealPoolPresenter { get; init; }
    public required FacesPresenter FacePresenter { get; init; }
    public required SpecialAbilityPointPresenter SpecialAbilityPointPresenter { get; init; }
    public required EnemyPartyPresenter EnemyPartyPresenter { get; init; }
    public required PlayerPartiesPresenter PlayerPartiesPresenter { get; init; }
    public required BossHPPresenter BossHPPresenter { get; init; }
    public required BGPresenter BGPresenter { get; init; }
    public required CutInEffectPresenter CutInEffectPresenter { get; init; }
    public required ConfigPresenter ConfigPresenter { get; init; }
    public required LinkSkillsPresenter LinkSkillsPresenter { get; init; }
    public required AutoBattlePostingPresenter AutoBattlePostingPresenter { get; init; }

    /// <summary>Null except in an all-out battle.</summary>
    public AllOutBattle.FacesRefreshButtonPresenter? FacesRefreshButtonPresenter { get; init; }

    public Spotlight Spotlight { get; } = new();
    public required CloseUp CloseUp { get; init; }

    public IPlayerPartiesStage PlayerParties => PlayerPartiesPresenter;
    public IEnemyPartyStage EnemyParty => EnemyPartyPresenter;

    /// <summary>Doesn't wait for the figures. The animations that move them do.</summary>
    public async Task AllInitialize()
    {
        // Prepare the sounds early, so that the first announcement isn't heard too late.
        foreach (var sound in _sounds.Values)
            _ = SynthSounds.Of(sound);
        // None of these calls is awaited. The caller waits only for the background, which comes
        // last.
        InfoPresenter.Initialize();
        SealPoolPresenter.Initialize();
        FacePresenter.Initialize();
        SpecialAbilityPointPresenter.Initialize();
        EnemyPartyPresenter.Initialize();
        PlayerPartiesPresenter.Initialize();
        BossHPPresenter.Initialize();
        LinkSkillsPresenter.Initialize();
        AutoBattlePostingPresenter.Initialize();
        FacesRefreshButtonPresenter?.Initialize();
        await BGPresenter.Initialize();
    }

    public Task PlayBackground(string name) => Play(BGAnimatorPresenter, name);

    /// <summary>
    /// Starts the sound together with the state, if it has one. The task ends with the animation,
    /// whether or not the sound is over.
    /// </summary>
    public Task Play(string name)
    {
        Announce(UIAnimatorPresenter, name);
        return Play(UIAnimatorPresenter, name);
    }

    /// <summary>
    /// Takes the presenter as an argument, so that another animator's states can be announced from
    /// the same table. A name without an entry is passed over: "BossText" plays "warning",
    /// "FinalBlow" plays nothing.
    /// </summary>
    internal static void Announce(AnimatorPresenter presenter, string name)
    {
        if (_sounds.TryGetValue(name, out var sound))
            presenter.PlaySound(sound).Forget();
    }

    static async Task Play(AnimatorPresenter presenter, string name)
    {
        // The state is started before the wait, which then ends as soon as EndState is true.
        // Passing the presenter's own Gone ties the wait to that presenter, not to this class.
        presenter.PlayAnimation(name);
        await Wait.Until(() => presenter.EndState, presenter.Gone);
    }

    public void Trigger(string name)
    {
        // A special ability that ends the battle never reports its end.
        if (name == "FinalBlow")
            ShowSpecialAbility(false);
        // For "FinalBlow", the screen has been switched back by now, but the flag in UIAnimator
        // keeps its value.
        UIAnimatorPresenter.PlayAnimationNonEndFlag(name);
    }

    /// <summary>
    /// Sets the flag that IsSpecialAbilityPlaying reads, then makes the screen match it. Code that
    /// changes only one of the two leaves them apart.
    /// </summary>
    public void SetSpecialAbilityAnimePlaying(bool isPlaying)
    {
        UIAnimator.SetBool(SpecialAbilityFlag, isPlaying);
        ShowSpecialAbility(isPlaying);
    }

    /// <summary>
    /// The auto battle posting is the opposite of the other two: true shows the spotlight and the
    /// close-up and hides the posting, false does the reverse.
    /// </summary>
    void ShowSpecialAbility(bool isPlaying)
    {
        Spotlight.Show(isPlaying);
        CloseUp.Show(isPlaying);
        AutoBattlePostingPresenter.Show(!isPlaying);
    }

    /// <summary>Whether a special ability is being played, which stops the warning of a boss's attack.</summary>
    public static bool IsSpecialAbilityPlaying(Animator animator) => animator.GetBool(SpecialAbilityFlag);

    /// <summary>
    /// Enters the warning at the given position instead of its beginning, on a layer of its own
    /// choice rather than the one that Play uses by default.
    /// </summary>
    public void ResumeTimeLimitDanger(float normalizedTime) =>
        UIAnimatorPresenter.PlayAnimationFromPosition("TimeLimitDanger", DangerLayer, normalizedTime);

    public void StartCountTimer() => InfoPresenter.StartCountTimer();

    public void StopCountTimer() => InfoPresenter.StopCountTimer();

    public void SetIsLockUpdateSpecialAbilityPoint(bool isLock) => SpecialAbilityPointPresenter.SetIsLockUpdateDisplay(isLock);

    public bool IsAppliedCurrentPointToDisplay => SpecialAbilityPointPresenter.IsAppliedCurrentPointToDisplay();

    public Task UpdateCutInImages(UnitInfo? actor, BattleAbilityAnimationInfo? ability) =>
        CutInEffectPresenter.UpdateCutInImages(actor, ability);

    public Task PlayLinkSkills() => LinkSkillsPresenter.PlayLinkSkills();

    public void SetBossHP() => BossHPPresenter.SetUnitData();

    public void OpenPauseDialog() => ConfigPresenter.OpenPauseDialog();
}
