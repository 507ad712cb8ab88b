/*
 * Stores small settings and one-time marks for the player, with read-only properties over the
 * Document and setters that go through Change. The gyroscope is special, because the device has a
 * state of its own: Initialize and SetGyroControl bring the stored setting and the device
 * together, while UpdateGyroControl touches the device alone. Two resets cover different fields:
 * ResetByClearUserData forgets the terms and the battle pass dialogs, and CacheClear resets the
 * preferences, the birthday and the read ids.
 */
using System.Globalization;
using System.Text.Json.Serialization;
using Tarvo.Data.Json;

namespace Tarvo.Model;

/// <summary>The player's own settings on this device, and what has been shown once.</summary>
public sealed class PlayerConfigModel : SavableModel<PlayerConfigModel.Document>
{
    public sealed class Document : Record
    {
        [JsonPropertyName("_isScenario2x")]
        public bool IsScenario2x { get; set; }

        [JsonPropertyName("_isScenarioAuto")]
        public StoryEnum.AutoToggleEnum IsScenarioAuto { get; set; } = StoryEnum.AutoToggleEnum.OFF;

        [JsonPropertyName("_gyroControl")]
        public bool GyroControl { get; set; }

        [JsonPropertyName("_isAutoUseItemBox")]
        public bool IsAutoUseItemBox { get; set; }

        [JsonPropertyName("_showDetailForDeckEdit")]
        public bool ShowDetailForDeckEdit { get; set; }

        /// <summary>
        /// Empty means that no birthday is registered; otherwise it has the form that SetBirthday
        /// writes.
        /// </summary>
        [JsonPropertyName("_birthdayString")]
        public string BirthdayString { get; set; } = "";

        [JsonPropertyName("_playerId")]
        public string PlayerId { get; set; } = "0";

        [JsonPropertyName("_readedCmsIds")]
        public IReadOnlyList<int> ReadedCmsIds { get; set; } = [];

        [JsonPropertyName("_firstShowTermsOfService")]
        public bool FirstShowTermsOfService { get; set; }

        /// <summary>
        /// The value -1 goes with FirstShowTermsOfService being false; the two are set and reset
        /// together.
        /// </summary>
        [JsonPropertyName("_agreedTermsOfServiceVer")]
        public long AgreedTermsOfServiceVer { get; set; } = -1;

        [JsonPropertyName("_showedDialogBattlePassCode")]
        public string? ShowedDialogBattlePassCode { get; set; }

        [JsonPropertyName("_showedDialogEventBattlePassCode")]
        public string? ShowedDialogEventBattlePassCode { get; set; }
    }

    /// <summary>A new player's name until they choose one.</summary>
    public const string DefaultName = "プレイヤー";

    [Inject]
    readonly ClientErrorHandlingModel _clientErrorHandlingModel;

    public bool GyroSupport => Device.Current.Gyroscope is not null;
    public bool GyroControl => Stored.GyroControl;
    public bool IsAutoUseItemBox => Stored.IsAutoUseItemBox;

    /// <summary>Whether a tap in the deck editor shows a seal's details before it changes the deck.</summary>
    public bool ShowDetailForDeckEdit => Stored.ShowDetailForDeckEdit;
    public bool RegisterBirthday => Stored.BirthdayString.Length > 0;

    /// <summary>The first day of the player's month of birth; the earliest date if it is unknown.</summary>
    public DateTime Birthday => RegisterBirthday ? ServerConfigModel.ClockTime(Stored.BirthdayString) : DateTime.MinValue;
    public string PlayerId => Stored.PlayerId;
    public IReadOnlyList<int> ReadedCmsIds => Stored.ReadedCmsIds;
    public bool FirstShowTermsOfService => Stored.FirstShowTermsOfService;
    public long AgreedTermsOfServiceVer => Stored.AgreedTermsOfServiceVer;
    public string? ShowedDialogBattlePassCode => Stored.ShowedDialogBattlePassCode;
    public string? ShowedDialogEventBattlePassCode => Stored.ShowedDialogEventBattlePassCode;
    public bool IsScenario2x => Stored.IsScenario2x;
    public StoryEnum.AutoToggleEnum IsScenarioAuto => Stored.IsScenarioAuto;

    protected override void Initialize()
    {
        // The read ids are taken before the base call and put back after it, so they survive
        // initialization. CacheClear is what empties them.
        var readedCmsIds = ReadedCmsIds;
        base.Initialize();
        Stored.ReadedCmsIds = readedCmsIds;
        try
        {
            // Switches the gyroscope on and then stores what the device reports, so the setting
            // becomes false on a device without one.
            UpdateGyroControl(true);
            Stored.GyroControl = IsGyroEnabled;
        }
        catch (Exception error)
        {
            // A gyroscope failure is logged and reported to the error model but not thrown on, so
            // initialization still completes.
            Log.Error(error.Message);
            _clientErrorHandlingModel.SetProcessFailedAndReason(
                (int)ClientErrorEnum.CATEGORY.Device,
                (int)ClientErrorEnum.DEVICE_ERROR_CODE.GYRO_SETTING
            );
        }
    }

    /// <summary>
    /// False both when the gyroscope is off and when the device has none.
    /// </summary>
    static bool IsGyroEnabled => Device.Current.Gyroscope is { Enabled: true };

    /// <summary>Switches the gyroscope, if there is one, without saving the setting.</summary>
    public void UpdateGyroControl(bool isOn) => Device.Current.Gyroscope?.Enabled = isOn;

    public void SetGyroControl(bool isOn)
    {
        // The choice is stored even on a device without a gyroscope, where the second call does
        // nothing.
        Change(stored => stored.GyroControl = isOn);
        UpdateGyroControl(isOn);
    }

    public void SetShowDetailForDeckEdit(bool isOn) => Change(stored => stored.ShowDetailForDeckEdit = isOn);

    public void SetIsAutoUseItemBox(bool isOn) => Change(stored => stored.IsAutoUseItemBox = isOn);

    public void SetPlayerID(string id) => Change(stored => stored.PlayerId = id);

    /// <summary>
    /// Replaces the whole list, so the caller has to include the ids that were read earlier.
    /// </summary>
    public void SetReadedCmsIds(IReadOnlyList<int> ids) => Change(stored => stored.ReadedCmsIds = ids);

    /// <summary>
    /// Only one of the two codes changes. The discard is needed because a conditional expression
    /// can't stand alone as the body of a lambda that returns nothing.
    /// </summary>
    public void SetShowedDialogBattlePassCode(string code, bool isEvent) =>
        Change(stored => _ = isEvent ? stored.ShowedDialogEventBattlePassCode = code : stored.ShowedDialogBattlePassCode = code);

    public void SetScenarioOption2x(bool isOn) => Change(stored => stored.IsScenario2x = isOn);

    public void SetScenarioOptionAuto(StoryEnum.AutoToggleEnum value) => Change(stored => stored.IsScenarioAuto = value);

    /// <summary>
    /// The day is always the first, and the invariant culture keeps the text the same on every
    /// device. Year 1999 and month 4 give "4/1/1999 00:00:00 +09:00", which Birthday reads back.
    /// </summary>
    public void SetBirthday(int year, int month) =>
        Change(stored => stored.BirthdayString = string.Create(CultureInfo.InvariantCulture, $"{month}/1/{year:0000} 00:00:00 +09:00"));

    public void SetFirstShowTermsOfService(long version) =>
        Change(stored => (stored.FirstShowTermsOfService, stored.AgreedTermsOfServiceVer) = (true, version));

    /// <summary>Called before another player uses this device, who has to see the terms.</summary>
    public void ResetByClearUserData() =>
        Change(stored =>
        {
            // Back to the values of a new Document, so the terms count as neither shown nor
            // agreed. Preferences and the birthday stay.
            stored.FirstShowTermsOfService = false;
            stored.AgreedTermsOfServiceVer = -1;
            (stored.ShowedDialogBattlePassCode, stored.ShowedDialogEventBattlePassCode) = (null, null);
        });

    public void CacheClear() =>
        Change(stored =>
        {
            // The player id, the terms and the battle pass codes are left alone here.
            stored.BirthdayString = "";
            stored.IsAutoUseItemBox = stored.ShowDetailForDeckEdit = stored.IsScenario2x = false;
            // Takes the device's present state rather than false, so that the setting matches the
            // gyroscope, which this method doesn't switch.
            stored.GyroControl = IsGyroEnabled;
            stored.ReadedCmsIds = [];
            stored.IsScenarioAuto = StoryEnum.AutoToggleEnum.OFF;
        });
}
