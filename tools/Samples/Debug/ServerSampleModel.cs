namespace Tarvo.Model;

/// <summary>The shortest model that talks to the server.</summary>
public sealed class ServerSampleModel : BaseModel
{
    public Task Login() => new UserProxy(this).Login(cancelAutoHideLoadingFlag: true);
}
