namespace Tarvo.Data.DTO;

/// <summary>The player's rank, experience, stamina and tutorial state.</summary>
public sealed class PlayerDTO : Record
{
    [JsonPropertyName("id")]
    public long ID { get; set; }

    /// <summary>The player's rank.</summary>
    public int Level { get; set; }
    public string Name { get; set; } = "";

    /// <summary>The id that other players see.</summary>
    public string DisplayId { get; set; } = "";
    public int Exp { get; set; }
    public int Stamina { get; set; }
    public string LastMainQuestCode { get; set; } = "";

    [JsonPropertyName("next_stamina_recovery_at")]
    public string NextStaminaRecoveryAtText { get; set; } = "";

    /// <summary>How many times the player has bought stamina with gems on this game day.</summary>
    public int DailyPaidStaminaCount { get; set; }

    [JsonPropertyName("finished_tutorial_at")]
    public string FinishedTutorialAtText { get; set; } = "";

    /// <summary>The earliest date, until <see cref="InitNextRecoveryAt"/> or <see cref="UpdateNextRecoveryAt"/> sets it.</summary>
    [JsonIgnore]
    public DateTime NextStaminaRecoveryAt { get; private set; }

    /// <summary>Null during the tutorial.</summary>
    [JsonIgnore]
    public DateTime? FinishedTutorialAt { get; private set; }

    public static PlayerDTO ForDummy() => new();

    public override void OnAfterDeserialize() => FinishedTutorialAt = FinishedTutorialAtText.ToOptionalDateTime();

    public void InitNextRecoveryAt() => NextStaminaRecoveryAt = NextStaminaRecoveryAtText.ToDateTime(DateTime.MinValue);

    public void UpdateNextRecoveryAt(DateTime date) => NextStaminaRecoveryAt = date;

    public void UpdateStamina(int stamina) => Stamina = stamina;

    public void UpdateName(string name) => Name = name;

    /// <summary>Copies the values that a response can change. Stamina has its own timer, and only a login ends the tutorial.</summary>
    public void UpdateDTO(PlayerDTO other)
    {
        Level = other.Level;
        Name = other.Name;
        DisplayId = other.DisplayId;
        Exp = other.Exp;
        LastMainQuestCode = other.LastMainQuestCode;
        DailyPaidStaminaCount = other.DailyPaidStaminaCount;
        FinishedTutorialAtText = other.FinishedTutorialAtText;
    }
}
