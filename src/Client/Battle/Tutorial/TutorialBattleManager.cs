/*
 * Three sources drive the replay once Initialize has subscribed to them: the battle's clock, the
 * special ability gauge and the commands sent through the proxy. The clock replays messages by
 * time, while commands fetch theirs by type; both pass them to the same handler. The three flags
 * go from false to true and are never reset, so an instance serves a single battle.
 */
using Tarvo.Data.Battle.EventInfo;

namespace Tarvo.Model.Battle;

/// <summary>
/// Replaces the server in the tutorial's battle. Replays each recorded message at its time or when a command asks for it, and calls the
/// guide when there is something to explain.
/// </summary>
public sealed class TutorialBattleManager
{
    const float FullGauge = 1000;

    readonly Models _models;
    readonly ITutorialBattleGuide _guide;
    readonly TutorialBattleModel _recording;
    readonly BattleEventHandler _handler;
    readonly CancellationToken _gone;
    /// <summary>
    /// The end of the span that has been replayed, and the start of the next one.
    /// </summary>
    int _lastElapsedTime;
    bool _firstSeal;
    bool _maxSpecialGauge;
    bool _finalAttack;

    public TutorialBattleManager(Models models, TutorialBattleModel recording, ITutorialBattleGuide guide, CancellationToken gone)
    {
        (_models, _recording, _guide, _gone) = (models, recording, guide, gone);
        _handler = new(models, isTutorial: true);
    }

    /// <summary>Subscribes to the clock, the gauge and the commands until the battle's screen is closed.</summary>
    public void Initialize(TutorialRealTimeBattleProxy proxy)
    {
        IDisposable[] subscriptions =
        [
            _models.SceneModel.CurrentRemainingMilliSecObservable.OnMainThread().Subscribe(_ => OnCurrentRemainingMilliSec()),
            _models
                .SpecialAbilityPointModel.OnSpecialAbilityPointObservable.OnMainThread()
                .Subscribe(point => OnSpecialAbilityPoint(point).Forget()),
            proxy.OnCallCmdObservable.OnMainThread().Subscribe(OnCallCmd),
        ];
        _gone.Register(() => Array.ForEach(subscriptions, subscription => subscription.Dispose()));
    }

    void OnCurrentRemainingMilliSec()
    {
        var (from, to) = (_lastElapsedTime, _models.SceneModel.ElapsedTime);
        _lastElapsedTime = to;
        // The start is excluded and the end included, so that adjoining spans don't replay a
        // message twice. Going from 1000 to 1500, a message at 1500 is replayed now, and one at
        // 1000 belonged to the span before.
        foreach (var message in _recording.BattleHandlerMessages.Where(message => message.Time > from && message.Time <= to))
            Replay(message);
        // Tested after the loop, so that the message with the final attack is applied before the
        // result.
        if (_finalAttack)
            Dispatch("battle_result");
    }

    void Replay(BattleHandlerMessage message)
    {
        // The response to a command has to wait for the command.
        if (message.Actions.Any(action => action.InfoType == "special_use_result"))
            return;
        var abilities = message.Actions.SelectMany(action => action.Infos).OfType<ActionInfo>().ToList();
        // Until a seal has acted, final attacks aren't looked for. The first message with a seal's
        // action calls the guide before it is applied.
        if (_firstSeal)
            _finalAttack |= abilities.Exists(ability => ability.FinalAttack);
        else if (abilities.Exists(ability => ability.SealActor is not null))
        {
            _firstSeal = true;
            _guide.Next();
        }
        _handler.Apply(message);
    }

    async Task OnSpecialAbilityPoint(float point)
    {
        if (_maxSpecialGauge || point < FullGauge)
            return;
        // Set before the first await, because the points can change again during the wait and
        // would otherwise call the guide twice.
        _maxSpecialGauge = true;
        // The shown gauge follows the points at its own pace, so the guide waits until the player
        // can see it full.
        await Wait.Until(() => _models.SpecialAbilityPointModel.DisplaySpecialAbilityPoint >= FullGauge, _gone);
        await Wait.Delay(2000, token: _gone);
        _guide.Next();
    }

    void OnCallCmd(Param command)
    {
        switch (command["command_type"])
        {
            case "start":
                _guide.Next();
                break;
            case "sync_all":
                Dispatch("sync_all");
                break;
            // In any other state of the guide, the command matches no case and gets no answer.
            case "special_ability" when _guide.BattleState == TutorialEnum.BATTLE_STATE.SPECIAL_ABILITY_END:
                Dispatch("special_use_result");
                break;
        }
    }

    void Dispatch(string infoType)
    {
        // Goes straight to the handler, since Replay would hold back a special_use_result. If
        // nothing of this type was recorded, nothing happens.
        if (_recording.Find(infoType) is { } message)
            _handler.Apply(message);
    }
}
