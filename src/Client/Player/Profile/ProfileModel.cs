/*
 * Keeps the player's own card and carries out the edits to it. An edit awaits PlayerProxy before
 * it touches Profile, so an exception from the call leaves the card unchanged. Edits of the title,
 * frame, comment and name share Changed, which also hands the updated missions to MissionModel and
 * notifies the subscribers of UpdateProfileCommand. GetProfile loads any player's card, and for
 * the player's own it also replaces Profile and refreshes the owned items.
 */
namespace Tarvo.Model;

/// <summary>The player's profile card, and the last one viewed. The card only changes once the server has accepted the change.</summary>
public sealed partial class ProfileModel : BaseModel
{
    /// <summary>The input dialogs enforce both limits.</summary>
    public const int MAX_NAME_COUNT = 8;
    public const int MAX_COMMENT_COUNT = 30;

    [Inject]
    readonly MissionModel _missionModel;

    readonly Signal<ProfileDTO> _updateProfile = new();
    readonly Signal<bool> _updateRankingToggle = new();

    public ProfileDTO Profile { get; private set; } = new();

    /// <summary>The profile fetched last, which may be the player's own.</summary>
    public ProfileDTO? OtherProfile { get; private set; }

    /// <summary>Whether the card has to be redrawn.</summary>
    public bool IsUpdateProfileDecorations { get; private set; }

    public Observable<ProfileDTO> UpdateProfileCommand => _updateProfile;
    public Observable<bool> UpdateRankingToggleObservable => _updateRankingToggle;

    /// <summary>Checked once per frame.</summary>
    public Observable<string> UpdateUnitCodeObservable => Watch.Value(() => Profile.UnitCode);

    public void UpdateProfile(ProfileDTO dto) => Profile = dto;

    public void UpdateRankingToggle(bool isOn) => _updateRankingToggle.Send(isOn);

    /// <summary>
    /// Only UpdateDecorations sets the flag, and it stays set until this is called, so whoever
    /// redraws the card has to reset it afterwards.
    /// </summary>
    public void ResetIsUpdateProfileDecorations() => IsUpdateProfileDecorations = false;

    public void UpdateMissions(IReadOnlyList<MissionDTO>? missions) => _missionModel.UpdateMissions(missions);

    /// <summary>Ignores values that the server didn't send.</summary>
    public void SetEmblem(int point, string code, string nextCode)
    {
        // The order of the arguments differs between the two methods: the points come first here
        // but last in UpdateEmblemCode.
        Profile.UpdateEmblemCode(code, nextCode, point);
        _updateProfile.Send(Profile);
    }

    /// <param name="playerId">The id that other players see.</param>
    public async Task GetProfile(string playerId)
    {
        var answer = await new PlayerProxy(this).GetProfiles(playerId);
        // An answer can succeed and still lack a profile. That is treated as a failed connection,
        // before any state has changed.
        var profile = answer.Profile ?? throw new ConnectionErrorException(ServerConfigModel.RESPONSE_STATUS_KIND.SUCCESS);
        SetProfileDecorationMasters(profile);
        OtherProfile = profile;
        // Another player's card ends here. What follows would overwrite the player's own card and
        // owned items.
        if (profile.DisplayId != PlayerData.Player.DisplayId)
            return;
        // Carries the emblem's state over from the old card, so it has to happen before Profile is
        // replaced on the next line.
        profile.UpdateEmblemCode(Profile.EmblemCode, Profile.NextEmblemCode, Profile.EmblemPoint);
        Profile = profile;
        UpdateTitles(answer.Titles);
        UpdateProfileBackgrounds(answer.ProfileBackgrounds);
        UpdateLogos(answer.Logos);
        // UpdateIconFrames replaces all frames, so an empty list would wipe them. The three
        // updates above merge and need no such check.
        if (answer.IconFrames.Count > 0)
            UpdateIconFrames(answer.IconFrames);
        // Comes last, because the entries just taken from the answer have no master rows yet.
        SetMasters();
    }

    public async Task UpdateUnit(string code, UnitEnum.VARIATION unitVariation)
    {
        await new PlayerProxy(this).UpdateUnit(code, unitVariation);
        Profile.UpdateUnitCode(code);
        Profile.UpdateFavoriteUnitVariation(unitVariation);
        _updateProfile.Send(Profile);
    }

    public async Task UpdateSeal(string code)
    {
        await new PlayerProxy(this).UpdateSeal(code);
        Profile.UpdateSealCode(code);
        _updateProfile.Send(Profile);
    }

    public async Task UpdateTitle(string code) =>
        Changed(await new PlayerProxy(this).UpdateTitle(code), () => Profile.UpdateTitleCode(code));

    public async Task UpdateIconFrame(string code) =>
        Changed(await new PlayerProxy(this).UpdateIconFrame(code), () => Profile.UpdateIconFrameCode(code));

    public async Task UpdateComment(string comment) =>
        Changed(await new PlayerProxy(this).UpdateComment(comment), () => Profile.UpdateComment(comment));

    public async Task UpdateName(string name) => Changed(await new PlayerProxy(this).UpdateName(name), () =>
        {
            // The name is kept both on the card and in the player data, so the two have to change
            // together.
            Profile.UpdateName(name);
            PlayerData.UpdateName(name);
        });

    /// <summary>Switches to another emblem that the player has earned.</summary>
    public async Task UpdateEmblem(string nextCode)
    {
        await new PlayerProxy(this).UpdateEmblem(nextCode);
        // Sends nothing to UpdateProfileCommand, so a screen that shows the emblem has to read
        // Profile once the task has finished.
        Profile.UpdateEmblemCode(nextCode, "", -1);
    }

    /// <returns>Whether the server has accepted the card.</returns>
    public async Task<bool> UpdateDecorations(string backgroundCode, IReadOnlyList<ProfileDecorationDTO> decorations)
    {
        // The pattern fails both for a failed call, which gives null, and for an answer without a
        // profile. Either way the card and the redraw flag stay as they are.
        if (await new PlayerProxy(this).UpdateDecorations(backgroundCode, decorations) is not { Profile: { } saved } answer)
            return false;
        // Has to precede the next line, which copies the background's master row and the
        // decorations from the saved card.
        SetProfileDecorationMasters(saved);
        Profile.UpdateProfileDecorations(saved.ProfileBackgroundCode, saved.ProfileBackgroundMaster, saved.ProfileDecorations);
        // Set before the signal is sent, so that a subscriber who checks the flag finds it true.
        IsUpdateProfileDecorations = true;
        UpdateMissions(answer.Missions);
        _updateProfile.Send(Profile);
        return true;
    }

    /// <summary>
    /// The callers await the server while evaluating the first argument, so apply can't run if the
    /// call throws. The lambdas read Profile only when they run, and so change the card that is
    /// current then, even if GetProfile has replaced it during the wait.
    /// </summary>
    void Changed(IReadOnlyList<MissionDTO> missions, Action apply)
    {
        apply();
        UpdateMissions(missions);
        _updateProfile.Send(Profile);
    }
}
