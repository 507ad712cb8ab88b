using Tarvo.Model;
using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>A minimal presenter: its button logs in. A pattern for new screens, and a test of the server's address.</summary>
public sealed class ServerSamplePresenter : BasePresenter
{
    [Inject]
    readonly ServerSampleModel _serverSampleModel;
    readonly ServerSampleView _serverSampleView = new();

    public ServerSamplePresenter() => _serverSampleView.Object.Add(this);

    protected override void OnEnabled() => _serverSampleView.OnClickStartButton.Subscribe(_ => CallLogin().Forget()).WhileEnabled(this);

    async Task CallLogin()
    {
        // The call leaves its overlay to the caller.
        using var hold = HoldLoading();
        await _serverSampleModel.Login();
    }
}
