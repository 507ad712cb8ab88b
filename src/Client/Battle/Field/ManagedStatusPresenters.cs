using Tarvo.Data.Battle.EventInfo;
using Tarvo.Model.Battle;
using Tarvo.Shared;
using Tarvo.View.Battle;

namespace Tarvo.Presenter.Battle;

/// <summary>All presenters of the battle screen in one hand, for the one who directs the battle.</summary>
public sealed class ManagedStatusPresenters : IBattleStage
{
    const string SpecialAbilityFlag = "SpecialAbilityAnimePlaying_Effect";
    const int DangerLayer = 2;

    /// <summary>What is announced can be heard, too.</summary>
    static readonly Dictionary<string, string> _sounds = new()
    {
        ["Start"] = "unlock",
        ["Wave"] = "swing",
        ["BossText"] = "warning",
        ["QuestBuff"] = "buff",
        ["SpecialAbility"] = "open",
    };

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

    /// <summary>Only an all-out battle has one.</summary>
    public AllOutBattle.FacesRefreshButtonPresenter? FacesRefreshButtonPresenter { get; init; }

    public Spotlight Spotlight { get; } = new();

    public IPlayerPartiesStage PlayerParties => PlayerPartiesPresenter;
    public IEnemyPartyStage EnemyParty => EnemyPartyPresenter;

    /// <summary>The figures come by themselves; whoever moves them waits for them.</summary>
    public async Task AllInitialize()
    {
        // Made in time, so that the first announcement isn't heard too late.
        foreach (var sound in _sounds.Values)
            _ = SynthSounds.Of(sound);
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

    public Task Play(string name)
    {
        Announce(UIAnimatorPresenter, name);
        return Play(UIAnimatorPresenter, name);
    }

    internal static void Announce(AnimatorPresenter presenter, string name)
    {
        if (_sounds.TryGetValue(name, out var sound))
            presenter.PlaySound(sound).Forget();
    }

    static async Task Play(AnimatorPresenter presenter, string name)
    {
        presenter.PlayAnimation(name);
        await Wait.Until(() => presenter.EndState, presenter.Gone);
    }

    public void Trigger(string name)
    {
        // A special ability that ends the battle is never told to be over.
        if (name == "FinalBlow")
            Spotlight.Show(false);
        UIAnimatorPresenter.PlayAnimationNonEndFlag(name);
    }

    public void SetSpecialAbilityAnimePlaying(bool isPlaying)
    {
        UIAnimator.SetBool(SpecialAbilityFlag, isPlaying);
        Spotlight.Show(isPlaying);
    }

    /// <summary>While it is set, the warnings of the screen keep still.</summary>
    public static bool IsSpecialAbilityPlaying(Animator animator) => animator.GetBool(SpecialAbilityFlag);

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
