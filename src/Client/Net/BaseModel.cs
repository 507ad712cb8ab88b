/*
 * Collects by injection the shared models and services that a server call uses, so BaseProxy and
 * AppLoader need only a reference to the calling model. AppLoader reads several of them while it
 * is being constructed, so injection has to be finished before the first call.
 */
namespace Tarvo.Model;

/// <summary>A model that calls the server. Its proxies get everything that a call needs from here.</summary>
public abstract class BaseModel
{
    [Inject]
    public LoginIdModel LoginId { get; private set; }

    [Inject]
    public AccessPointModel AccessPoint { get; private set; }

    [Inject]
    public ServerConfigModel ServerConfig { get; private set; }

    [Inject]
    public ClientConfigModel ClientConfig { get; private set; }

    [Inject]
    public FayeClientModel FayeClient { get; private set; }

    [Inject]
    public ApplicationConfigModel ApplicationConfig { get; private set; }

    [Inject]
    public PlayerDataModel PlayerData { get; private set; }

    [Inject]
    public ClientErrorHandlingModel ClientErrorHandlingModel { get; private set; }

    [Inject]
    internal CrashReportManager CrashReports { get; private set; }

    [Inject]
    internal ClientSettings Settings { get; private set; }
}
