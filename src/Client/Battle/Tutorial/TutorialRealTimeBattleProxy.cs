namespace Tarvo.Model.Battle;

/// <summary>Sends commands to the recorded battle, which accepts them all.</summary>
public sealed class TutorialRealTimeBattleProxy(CoreModel core) : RealTimeBattleProxy(core)
{
    readonly Signal<Param> _callCmd = new();

    public Observable<Param> OnCallCmdObservable => _callCmd;

    public override void CloseBattleServer() { }

    protected override Task<bool> Send(Param message, bool isSuspend)
    {
        _callCmd.Send(message);
        return Task.FromResult(true);
    }
}
