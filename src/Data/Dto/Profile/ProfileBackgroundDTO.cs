/*
 * Pairs an owned background's code with its master row; SetMaster has to run before
 * ProfileBackgroundMaster is read, as it starts null.
 */
using Tarvo.Data.Master;

namespace Tarvo.Data.DTO;

/// <summary>A profile background that the player owns.</summary>
public sealed class ProfileBackgroundDTO : Record
{
    public string ProfileBackgroundCode { get; set; } = "";

    public ProfileBackgroundMaster ProfileBackgroundMaster { get; private set; } = null!;

    public void SetMaster(ProfileBackgroundMaster master) => ProfileBackgroundMaster = master;
}
