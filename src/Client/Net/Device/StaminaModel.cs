namespace Tarvo.Model;

/// <summary>The stamina that screens show, and how long it takes to recover.</summary>
public sealed class StaminaModel
{
    readonly ReactiveProperty<int> _stamina = new();
    readonly ReactiveProperty<(string ToNext, string ToFull)> _texts = new(("", ""));

    public int Stamina => _stamina.Value;
    public Observable<int> OnChangeStaminaObservable => _stamina;

    /// <summary>The time to the next point, and to the last that comes by itself.</summary>
    public Observable<(string ToNext, string ToFull)> OnChangeTextObservable => _texts;

    /// <summary>When nothing more comes by itself.</summary>
    public DateTime StaminaAllRecoveryAt { get; private set; }

    /// <summary>As the player's record had it last; the earliest date while it has none.</summary>
    public DateTime NextStaminaRecoveryAt { get; private set; }

    public void SetStamina(int stamina) => _stamina.Value = stamina;

    public void SetStaminaAllRecoveryAt(DateTime recoveryAt) => StaminaAllRecoveryAt = recoveryAt;

    public void SetStaminaNextRecoveryAt(DateTime recoveryAt) => NextStaminaRecoveryAt = recoveryAt;

    public void SetRecoveryTimeText((string ToNext, string ToFull) recoveryTexts) => _texts.Value = recoveryTexts;
}
