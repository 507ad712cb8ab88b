using Tarvo.Model;
using Tarvo.Model.Battle;
using Tarvo.View;
using static Tarvo.Data.Enum.Shared.TutorialEnum;

namespace Tarvo.Shared;

// What the guide points at in each state, what a tap on it does, and what follows a talk.
sealed partial class TutorialDirector
{
    /// <summary>How long the guide waits for its target, since the screen may still be loading.</summary>
    const double SecondsToFindTarget = 3;
    const float LastFadeSeconds = 3;

    [Inject]
    readonly AutoFormationDialogModel _autoFormationDialogModel;

    [Inject]
    readonly UnitModel _unitModel;

    [Inject]
    readonly SealModel _sealModel;

    Task _formation = Task.CompletedTask;

    /// <summary>How the player responds to what the guide points at.</summary>
    enum Answer
    {
        /// <summary>The target is only shown. A tap anywhere continues.</summary>
        Look,

        /// <summary>A tap on the target reaches only the tutorial.</summary>
        Pretend,

        /// <summary>The player really uses the target.</summary>
        Use,

        /// <summary>The player drags a face onto its special ability.</summary>
        Drag,
    }

    /// <summary>The guide's current target.</summary>
    (System.Enum Step, string Target, Answer Answer)? CurrentFocus =>
        _state.CurrentState switch
        {
            STATE.PARTY_EDIT => _state.PartyEditState switch
            {
                var step and PARTY_EDIT_STATE.TALK_1 => (step, TutorialObject.EnemyInfo, Answer.Look),
                var step and PARTY_EDIT_STATE.AUTO_SET_BUTTON => (step, TutorialObject.AutoFormation, Answer.Pretend),
                var step and PARTY_EDIT_STATE.ATTRIBUTE_BUTTON => (step, TutorialObject.GreenToggle, Answer.Use),
                var step and PARTY_EDIT_STATE.EXECUTE_BUTTON => (step, TutorialObject.Ok, Answer.Use),
                var step => (step, TutorialObject.StartButton, Answer.Pretend),
            },
            STATE.BATTLE => _state.BattleState switch
            {
                var step and BATTLE_STATE.SEAL => (step, TutorialObject.SealArea, Answer.Look),
                var step and BATTLE_STATE.SPECIAL_GAUGE => (step, TutorialObject.SpecialGauge, Answer.Look),
                var step and BATTLE_STATE.SPECIAL_ABILITY => (step, TutorialObject.FaceCenterTwo, Answer.Drag),
                _ => null,
            },
            STATE.PICTORIAL_BOOK => (STATE.PICTORIAL_BOOK, NEW_SEAL_CODE, Answer.Look),
            STATE.GACHA => _state.GachaState switch
            {
                var step and GACHA_STATE.TALK_1 => (step, TutorialObject.Gacha, Answer.Use),
                var step and GACHA_STATE.TALK_2 => (step, DrawButton?.Code ?? "", Answer.Pretend),
                var step and GACHA_STATE.TALK_3 => (step, TutorialObject.Quest, Answer.Look),
                _ => null,
            },
            _ => null,
        };

    static IEnumerable<TutorialObject> GetTutorialObjects() =>
        Stage.Current.Scenes.Active.Roots.SelectMany(static root => root.GetAllInChildren<TutorialObject>());

    static TutorialObject? FindFocusObject(STATE state, string name) =>
        GetTutorialObjects().FirstOrDefault(target => target.TargetState == state && target.Name == name);

    /// <summary>Points at the current step's target until the player has done what is asked. Without a target, a tap is enough.</summary>
    async Task Focus(CancellationToken token)
    {
        if (CurrentFocus is not var (step, name, answer))
        {
            await Talk.WaitTap(token);
            return;
        }
        var isUsed = await SetFocus(step, name, token) && answer != Answer.Look;
        if (isUsed)
            Talk.TalkButtonInactive();
        await WaitAnswer(isUsed ? answer : Answer.Look, token);
        _focus.OutFocus();
        await AfterFocus(step, isUsed, token);
    }

    /// <returns>Whether the screen has the target.</returns>
    async Task<bool> SetFocus(System.Enum step, string name, CancellationToken token)
    {
        var (state, end) = (_state.CurrentState, Time.UnscaledNow + SecondsToFindTarget);
        await Wait.Until(() => FindFocusObject(state, name) is not null || Time.UnscaledNow > end, token);
        if (FindFocusObject(state, name) is not { } target)
        {
            Log.Warning($"The guide has nothing to point at in {step}.");
            return false;
        }
        Talk.StepAsideFrom(target.Area);
        _focus.Focus(target, step.GetValue<string>("FOCUS_STATE_NAME") ?? "");
        return true;
    }

    Task WaitAnswer(Answer answer, CancellationToken token) =>
        answer switch
        {
            Answer.Pretend => _focus.WaitTapOnCover(token),
            Answer.Use => _focus.WaitUse(token),
            Answer.Drag => WaitSpecialAbility(token),
            _ => Talk.WaitTap(token),
        };

    /// <summary>Moves to the last step, the only one that accepts the command, and waits for the special ability.</summary>
    Task WaitSpecialAbility(CancellationToken token)
    {
        _state.SetNextState();
        return _battleCoreModel
            .CurrentStatusObservable.Skip(1)
            .OnMainThread()
            .FirstAsync(static status => status == CoreModel.STATUS.SPECIAL_ABILITY_ANIMATION, token);
    }

    async Task AfterFocus(System.Enum step, bool wasUsed, CancellationToken token)
    {
        switch (step)
        {
            case PARTY_EDIT_STATE.TALK_1 or PARTY_EDIT_STATE.ATTRIBUTE_BUTTON or BATTLE_STATE.SPECIAL_GAUGE:
                _state.SetNextState();
                break;
            case PARTY_EDIT_STATE.AUTO_SET_BUTTON:
                _state.SetNextState();
                _formation = AutoFormation();
                break;
            case PARTY_EDIT_STATE.EXECUTE_BUTTON:
                if (!wasUsed && Dialogs.AllDisplayDialogs is [.., var dialog])
                    dialog.GetInChildren<DialogView>()?.OnBackKey(static () => { }).Forget();
                await _formation;
                // Give the player a moment to look at the party.
                Talk.Lighten(.1f);
                await Wait.Delay(1100, unscaled: true, token);
                break;
        }
    }

    /// <summary>Shows the real dialog, but takes the party from the tutorial's files and sends nothing to the server.</summary>
    async Task AutoFormation()
    {
        _autoFormationDialogModel.Initialize();
        var dialogs = Dialogs;
        var (dialog, _) = await dialogs.Show(_autoFormationDialogModel);
        dialogs.Hide(dialog);
        var formation = DataOf<PartyEditTutorialData>().AutoSetParty!;
        _partyModel.AutoSetParty(
            new PartyDTO(
                formation.PartyKindCode,
                [.. formation.Squads.Select(squad => new SquadDTO(squad.Index, squad.LeaderIndex, [.. squad.SquadUnits.Select(Place)]))],
                [.. formation.PartySeals.Select(seal => new PartyDeckSealDTO(_sealModel.GetSealByCode(seal.SealCode)?.Id ?? 0, seal.Index))]
            )
        );
        _partyModel.IsChangeAllParty = _partyModel.IsChangeDeck = true;

        SquadUnitDTO Place(TutorialSquadUnit unit) => new(_unitModel.GetUnitByCode(unit.UnitCode)?.Id ?? 0, unit.Index);
    }

    /// <summary>Called after the last line of a talk.</summary>
    async Task EndSceneAction()
    {
        switch (_state.CurrentState)
        {
            case STATE.PARTY_EDIT:
                await PartyEditTalkEndAction();
                break;
            case STATE.BATTLE:
                await EndBattleTalk();
                break;
            case STATE.PICTORIAL_BOOK:
                Advance();
                break;
            case STATE.PLAYER_NAME:
                // The guide stays on the screen while the player enters a name.
                await Talk.CloseMessage();
                Advance();
                break;
            case STATE.AFTER_PLAYER_NAME:
                await LeaveAndAdvance();
                break;
            case STATE.GACHA:
                await GachaTalkEndAction();
                break;
        }
    }

    async Task PartyEditTalkEndAction()
    {
        if (_state.IsFinishPartyEdit)
        {
            await LeaveAndAdvance();
            return;
        }
        // Skip the steps that the first talk hasn't shown: the second talk is next.
        while (!_state.IsFinishPartyEdit)
            _state.SetNextState();
        NextTutorial().Forget();
    }

    async Task GachaTalkEndAction()
    {
        switch (_state.GachaState)
        {
            case GACHA_STATE.TALK_1:
                // The button has already opened the gacha screen, which continues from there.
                _state.SetNextState();
                if (Scenes?.CurrentSceneCode != Mirel.MVRP.SceneCodes.Gacha)
                    NextTutorial().Forget();
                await Talk.HideTutorialNavigator();
                break;
            case GACHA_STATE.TALK_2:
                await LeaveAndAdvance();
                break;
            case GACHA_STATE.TALK_3:
                Advance();
                await Talk.HideTutorialNavigator(LastFadeSeconds);
                Talk.ReleaseAssets();
                break;
        }
    }

    /// <summary>Brightens the screen, but blocks taps until the next step has taken over.</summary>
    async Task LeaveAndAdvance()
    {
        ShowUnderDialogTapGuard();
        await Talk.HideTutorialNavigator();
        Talk.ReleaseAssets();
        Advance();
    }

    async Task EndBattleTalk()
    {
        var isLast = _state.BattleState >= BATTLE_STATE.SPECIAL_GAUGE;
        if (isLast && !_state.IsFinishBattle)
        {
            // The guide couldn't point at the special ability: let the player find it.
            while (!_state.IsFinishBattle)
                _state.SetNextState();
            HideUnderDialogTapGuard();
        }
        await Talk.HideTutorialNavigator();
        if (isLast)
            Talk.ReleaseAssets();
        await _battleSceneModel.UpdatePause(isPause: false, isSuspend: false);
    }
}
