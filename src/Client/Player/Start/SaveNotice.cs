namespace Tarvo.Model;

/// <summary>A message to the player about the saved data on this device.</summary>
public enum SaveNotice
{
    None,

    /// <summary>Some data was damaged, and is back in the state before its last change.</summary>
    Restored,

    /// <summary>Some settings or badges have been reset.</summary>
    SettingsLost,

    /// <summary>The login id is lost, and with it this device's access to its player.</summary>
    LoginLost,
}
