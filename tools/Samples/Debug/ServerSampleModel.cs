namespace Tarvo.Model;

/// <summary>A minimal model that calls the server.</summary>
public sealed class ServerSampleModel : BaseModel
{
    public Task Login() => new UserProxy(this).Login(cancelAutoHideLoadingFlag: true);
}
