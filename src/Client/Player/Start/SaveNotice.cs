namespace Tarvo.Model;

/// <summary>What the player has to hear about the saved data of this device.</summary>
public enum SaveNotice
{
    None,

    /// <summary>Something was damaged, and is as it was before the last change.</summary>
    Restored,

    /// <summary>Settings or marks begin anew.</summary>
    SettingsLost,

    /// <summary>The login id is gone, and with it this device's way to its player.</summary>
    LoginLost,
}
