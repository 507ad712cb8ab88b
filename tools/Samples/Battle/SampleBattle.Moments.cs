/*
 * Brings a running sample battle into the states that BattleSamples shows. The moments feed
 * made-up action and unit data into the models, trigger animations on the stage or open dialogs.
 * InfoOf, Hit and Act build the data of a blow or a cure, and GiveBuffs covers a unit with buffs.
 * The codes used here must have rows in SetMasters, and the fixed indexes need fighters who are
 * present.
 */
using Tarvo.Data.Battle.EventInfo;
using Tarvo.Model.Battle;
using Tarvo.Presenter.Battle;
using Tarvo.Shared;

namespace Tarvo.View.Battle;

// Moments that can happen once all fighters are in place.
sealed partial class SampleBattle
{
    public Task Say(string name) => _view.Stage.Play(name);

    /// <summary>
    /// Maximum health is 12,000 for everybody. Actors are passed without effects, targets with the
    /// effects that strike them.
    /// </summary>
    static UnitInfo InfoOf(int index, bool isEnemy, int hp, params EffectInfo[] effects) =>
        new()
        {
            BattleIndex = index,
            UnitType = isEnemy ? 2 : 1,
            RealHp = hp,
            MaxHp = 12_000,
            EffectInfos = effects,
            InfoUnixTimeSerial = 5,
        };

    /// <summary>
    /// The sign of the first value decides the kind: 240 gives HpType 1, a cure, and -362 gives 0,
    /// damage. At least one value is therefore needed. A critical hit also raises the ratio from 1
    /// to 1.5.
    /// </summary>
    static EffectInfo Hit(string code, UnitEnum.ELEMENT element, bool isCritical, params int[] values) =>
        new()
        {
            EffectCode = code,
            HpValue = values,
            Attr = (int)element,
            Critical = isCritical,
            AttrRatio = isCritical ? 1.5f : 1,
            HpType = values[0] > 0 ? 1 : 0,
        };

    void Act(string ability, UnitInfo actor, params UnitInfo[] targets) =>
        _models.AbilityAnimationModel.AddActionInfo(
            new()
            {
                AbilityCode = ability,
                Actor = actor,
                Targets = targets,
            }
        );

    /// <summary>Many act at once, some on the same fighter.</summary>
    public Task Fight()
    {
        // Four heroes strike the same enemy, with damage of 1,284, 1,432, 1,469 and 1,580; the
        // heroes 0 and 4 land critical hits.
        foreach (var hero in (int[])[0, 4, 5, 8])
            Act(
                "strike",
                InfoOf(hero, false, 4000),
                InfoOf(FirstEnemy + 2, true, 2000, Hit("strike_e1", UnitEnum.ELEMENT.Red, hero < 5, -1284 - hero * 37))
            );
        // Hero 1 cures the fighters 8 to 11 by 178 to 181, so each number can be told apart.
        Act(
            "cure",
            InfoOf(1, false, 4000),
            [.. Enumerable.Range(8, 4).Select(static i => InfoOf(i, false, 4000, Hit("cure_e1", UnitEnum.ELEMENT.None, false, 170 + i)))]
        );
        // One effect with two values: a blow that lands twice on hero 2.
        Act(
            "strike",
            InfoOf(FirstEnemy + 3, true, 4000),
            InfoOf(2, false, 2000, Hit("strike_e1", UnitEnum.ELEMENT.Purple, false, -362, -358))
        );
        // Nothing is awaited between the actions, so all six are handed to the model in one go.
        return Task.CompletedTask;
    }

    /// <summary>One round of blows after the other, until the sample is closed.</summary>
    public async Task Melee()
    {
        while (!IsGone)
        {
            await Fight();
            // Fight returns a completed task, so this wait is what gives control back between
            // rounds; without it the loop would hold the thread. The token ends the wait when the
            // sample closes.
            await Wait.Delay(1200, token: Gone);
        }
    }

    /// <summary>The boss is guarded and prepares a blow; a seal helps everybody.</summary>
    public Task Guard()
    {
        var boss = _models.EnemyPartyModel.BossUnits[1];
        GiveBuffs(boss);
        // The boss names "cure" because that row holds the stance text.
        boss.SetStanceVoice(new() { AbilityCode = "cure" });
        _view.Stage.Trigger("BossAttackStay");
        // Puts 12 seconds on the first special ability of hero 2, so that a running wait is
        // visible as well.
        _models.PlayerPartyModel.Units[2].BattlePlayerUnitDTO.SpecialAbilities[0].SetLeftMsec(12_000, true);
        // The action comes from a seal instead of a fighter, hence SealActor in place of Actor.
        _models.AbilityAnimationModel.AddActionInfo(
            new()
            {
                AbilityCode = "cure",
                SealActor = new() { Id = 2, HandIndex = 2 },
                IsShowAnimation = true,
                Targets =
                [
                    .. Enumerable.Range(0, 4).Select(static i => InfoOf(i, false, 4000, Hit("cure_e1", UnitEnum.ELEMENT.None, false, 240))),
                ],
            }
        );
        foreach (var unit in _models.PlayerPartyModel.Units)
        foreach (var buff in PaintedAssets.BuffIcons.Take(2))
            unit.AddStartBuff(new() { AbilityCode = "cure", BuffCode = buff });
        return Task.CompletedTask;
    }

    /// <summary>
    /// The update carries health as well as buffs, so the unit's present values are passed back to
    /// it. Stacks count up from 1 by position, and only the second buff gets a cancel condition.
    /// </summary>
    static void GiveBuffs(BaseUnitModel unit) =>
        unit.UpdateUnitData(
            new()
            {
                RealHp = unit.RealHP,
                MaxHp = unit.HP,
                Buffs =
                [
                    .. PaintedAssets.BuffIcons.Select(
                        static (code, i) =>
                            new BuffInfo
                            {
                                BuffCode = code,
                                Buff = true,
                                StackCount = i + 1,
                                CancelConditionKind = i == 1 ? 2 : 0,
                                CancelRemainingValue = 12,
                            }
                    ),
                ],
            }
        );

    public Task HoldFace()
    {
        var unit = _models.PlayerPartyModel.Units[1];
        unit.BattlePlayerUnitDTO.SpecialAbilities[0].SetCountUntilTransform(2);
        _models.PlayerPartyModel.SetSelectingSpecialAbilityUnit(unit);
        // Unit 1 in the model and face 1 in the view must be the same hero. The pointer goes down
        // and is never lifted here, so the face stays held.
        _view.Object.GetAllInChildren<FaceView>()[1].PointerDown();
        return Task.CompletedTask;
    }

    /// <summary>One figure is poisoned, one fades away.</summary>
    public Task Tint()
    {
        // Takes the first two figures in the view, so at least two must be there. Each effect is
        // tied to its figure by Init before it starts.
        var figures = _view.Object.GetAllInChildren<ChipController>();
        var (poisoned, fading) = (figures[0].Object.Add(new ColorEffect()), figures[1].Object.Add(new ColorEffect()));
        poisoned.Init(figures[0]);
        poisoned.StartPoison();
        fading.Init(figures[1]);
        fading.StartFadeOut(null);
        return Task.CompletedTask;
    }

    public Task ListBuffs()
    {
        var (unit, list) = (_models.PlayerPartyModel.Units[0], new BuffDetailPresenter());
        this.Put(list);
        list.Initialize(unit);
        // The buffs come after the list has been tied to the unit, so they reach it as a change.
        GiveBuffs(unit);
        return Task.CompletedTask;
    }

    /// <summary>The dialog that asks who makes room for those who wait.</summary>
    public async Task Repick()
    {
        // The count is set before the dialog opens and equals the RepickCount of setting "S".
        _models.PlayerPartyModel.UpdateSpecialRepickCount(3);
        await _dialogManager.Show(null, ObjectTemplate.Of<Presenter.AllOutBattle.SpecialAbilityUnitSelectDialogPresenter>());
    }

    public async Task Pause(string? tab = null)
    {
        // Buffs are given first, so the dialog opens on units that already have them.
        GiveBuffs(_models.PlayerPartyModel.Units[0]);
        GiveBuffs(_models.EnemyPartyModel.BossUnits[1]);
        // The dialog is not awaited, because the tab has to be chosen while it is open.
        _dialogManager.Show(null, PauseDialogPresenter.Template).Forget();
        // Gives the dialog a few frames to appear before its toggles are searched.
        await Wait.Frames(3, Gone);
        // The newest dialog is the last in the list. The tab is found by the name of its toggle's
        // object, so the text passed in must match that name exactly.
        if (tab is not null)
            _dialogManager.AllDisplayDialogs[^1].GetAllInChildren<Toggle>().Find(toggle => toggle.Object.Name == tab)!.IsOn = true;
    }

    /// <summary>The lists behind a card in the pause dialog.</summary>
    public Task Explain(params PauseTabListDetailDialogData.TAB[] tabs)
    {
        var unit = _tabListDetailDialogModel.TargetUnit = _models.PlayerPartyModel.Units[0];
        // The lists are read from the unit on the next line, so the buffs must be there by then.
        GiveBuffs(unit);
        var lists = BasePauseUnitPresenter.ListsOf(unit);
        // The leader list is replaced by one made-up ability, whatever the unit itself has.
        lists[PauseTabListDetailDialogData.TAB.Leader] =
        [
            new Data.Master.PassiveAbilityMaster
            {
                Name = "先頭をゆく者の心がまえ",
                Description = "同じパーティの赤属性ユニットの攻撃を24%上げる。",
                IconName = "skill_icon_strike_red",
            },
        ];
        return _dialogManager.Show(
            new PauseTabListDetailDialogData { ShowTabs = tabs, ListData = lists },
            PauseTabListDetailDialogPresenter.Template
        );
    }

    /// <summary>A quest buff is announced and leaves its mark; then all leaders and links are named while a quest is repeated.</summary>
    public async Task Cheer()
    {
        // The announcement is awaited so that the loop starts only after it.
        await Say("QuestBuff");
        _view.Stage.Trigger("QuestBuffLoop");
        _models.SceneModel.OnUseQuestBuffChangeCommand.Send();
        // The view may still be switched off, and a search without inactive: true would miss it.
        var repetition = _view.Object.GetInChildren<AutoBattlePostingView>(inactive: true)!;
        repetition.Initialize(isAuto: true);
        repetition.SetCommonContents(17, 99);
        foreach (var banner in _view.Object.GetAllInChildren<PlayerPartyView>())
        {
            banner.SetPassiveData(new() { Name = "キラロの号令" });
            banner.Animator.Play("PassiveName");
        }
        var links = _view.Object.GetInChildren<LinkSkillsView>()!;
        foreach (var name in (string[])["港のおさななじみリンク", "きつね火の姉妹リンク", "夜ふかし同盟リンク"])
        {
            // Each link starts without waiting for the one before, 300 milliseconds apart, so they
            // can overlap. Closing the sample cancels the wait and with it the remaining names.
            links.CreateLinkSkill(name).Forget();
            await Wait.Delay(300, token: Gone);
        }
    }

    public Task HoldSeals()
    {
        // 3,000 points match the cost of "encore", the dearest ability in the tables, and cover
        // the 1,000 of "finale".
        _models.SpecialAbilityPointModel.UpdateSpecialAbilityPoint(3000, true);
        _view.Object.GetInChildren<SealInfosView>(inactive: true)!.SetActiveParent(true);
        return Task.CompletedTask;
    }

    public Task Report() =>
        _dialogManager.Show(
            new BattleResultDamageDetailDialogData { BattleReport = new() { Give = BattleSamples.Damages() } },
            BattleResultDamageDetailDialogPresenter.Template
        );

    public async Task Special()
    {
        var stage = _view.Stage;
        // The action must be added first, as the actor and ability for the cut-in are then read
        // back from the same model.
        _models.AbilityAnimationModel.AddActionInfo(
            new()
            {
                AbilityCode = "finale",
                Actor = InfoOf(1, false, 4000),
                Targets = [InfoOf(FirstEnemy + 3, true, 2000, Hit("finale_e1", UnitEnum.ELEMENT.Blue, true, -12_840))],
                TriggeredSealActors = [new() { Id = 1, HandIndex = 1 }, new() { Id = 3, HandIndex = 3 }],
            }
        );
        var (actor, ability) = _models.AbilityAnimationModel.SpecialAbilityData;
        // The pictures are set before the animation starts, so that it does not begin without
        // them.
        await stage.UpdateCutInImages(actor, ability);
        stage.SetSpecialAbilityAnimePlaying(true);
        await stage.Play("SpecialAbility");
        // The blow itself follows only after the cut-in has played to its end.
        _models.AbilityAnimationModel.SetCurrentSpecialAnimationKind(AbilityAnimationModel.SPECIAL_ANIMATION_KIND.EFFECT);
    }

    public Task ShowResult(BattleResultDTO.RESULT result)
    {
        // The battle is cleared away before the dialog opens: the timer stops and the parties move
        // out.
        _view.Stage.StopCountTimer();
        _view.Stage.Trigger("MoveOut");
        _view.Stage.PlayerParties.ResultOutAnimation();
        // ResultMoveAnimation is handed over as a method, not called here, so the dialog decides
        // when the heroes move.
        var data = new BattleResultDialogData
        {
            QuestCode = "quest",
            BattleFinish = new()
            {
                TotalTime = 72,
                Battle = new() { Result = result },
                ResponseData = BattleSamples.Changed(),
            },
            PlayUnitMoveAnimation = _view.Stage.PlayerParties.ResultMoveAnimation,
        };
        return _dialogManager.Show(data, BattleResultModalPresenter.Template);
    }
}
