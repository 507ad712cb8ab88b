using System.Text;
using Mirel.MVRP.Model;
using Tarvo.Shared;

namespace Tarvo.Model;

/// <summary>A message to the game's support, with as much about the player and the device as the player agrees to send.</summary>
public sealed class ContactDialogModel : DialogModel
{
    public const string DisplayId = "DISPLAY_ID";

    /// <summary>Lets support find the player's account. It may only be used in the address, never in a log.</summary>
    public const string Token = "MS_TOKEN";
    public const string AppVersion = "APP_VER";
    public const string OSVersion = "OS_VER";
    public const string OS = "OS";
    public const string DeviceName = "DEVICE";

    [Inject]
    readonly ClientSettings _settings;

    public override ObjectTemplate? DialogPrefab { get; set; } = SharedDialogs.Contact;

    public Dictionary<string, string> DeviceInfos { get; } = [];

    public void Initialize()
    {
        DeviceInfos.Clear();
        foreach (var key in (string[])[DisplayId, Token, AppVersion, OSVersion, OS, DeviceName])
            DeviceInfos.Add(key, "");
    }

    public void SetDeviceInfo(string key, string value) => DeviceInfos[key] = value;

    /// <summary>Returns the path and query of the support form.</summary>
    public string GetContactURI()
    {
        var uri = new StringBuilder("/index.html");
        if (Info(Token).Length == 0 || Info(DisplayId).Length == 0)
            uri.Append("?title_code=").Append(Uri.EscapeDataString(_settings.Own.SupportTitleCode));
        else
            uri.Append("?mstoken=")
                .Append(Uri.EscapeDataString(Info(Token)))
                .Append("&user_id=")
                .Append(Uri.EscapeDataString(Info(DisplayId)));
        Add("device", DeviceName);
        Add("app_version", AppVersion);
        Add("os_version", OSVersion);
        Add("os", OS);
        return uri.ToString();

        void Add(string name, string key)
        {
            if (Info(key) is { Length: > 0 } value)
                uri.Append('&').Append(name).Append('=').Append(Uri.EscapeDataString(value));
        }
    }

    string Info(string key) => DeviceInfos.GetValueOrDefault(key, "");
}
