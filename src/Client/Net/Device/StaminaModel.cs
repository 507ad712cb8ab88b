namespace Tarvo.Model;

/// <summary>The displayed stamina, and its recovery times.</summary>
public sealed class StaminaModel
{
    readonly ReactiveProperty<int> _stamina = new();
    readonly ReactiveProperty<(string ToNext, string ToFull)> _texts = new(("", ""));

    public int Stamina => _stamina.Value;
    public Observable<int> OnChangeStaminaObservable => _stamina;

    /// <summary>The time until the next point, and until the stamina stops recovering by itself.</summary>
    public Observable<(string ToNext, string ToFull)> OnChangeTextObservable => _texts;

    /// <summary>When the stamina stops recovering by itself.</summary>
    public DateTime StaminaAllRecoveryAt { get; private set; }

    /// <summary>The last time found in the player's record; the earliest date until there is one.</summary>
    public DateTime NextStaminaRecoveryAt { get; private set; }

    public void SetStamina(int stamina) => _stamina.Value = stamina;

    public void SetStaminaAllRecoveryAt(DateTime recoveryAt) => StaminaAllRecoveryAt = recoveryAt;

    public void SetStaminaNextRecoveryAt(DateTime recoveryAt) => NextStaminaRecoveryAt = recoveryAt;

    public void SetRecoveryTimeText((string ToNext, string ToFull) recoveryTexts) => _texts.Value = recoveryTexts;
}
