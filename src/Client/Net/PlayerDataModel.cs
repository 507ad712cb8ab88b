namespace Tarvo.Model;

/// <summary>The player's own record, gems and subscriptions, updated by every response that changes them.</summary>
public sealed class PlayerDataModel
{
    readonly ReactiveProperty<GemDTO> _gem = new(new GemDTO());

    /// <summary>An empty record with id 0 until the login.</summary>
    public PlayerDTO Player { get; private set; } = new();
    public GemDTO Gem => _gem.Value;

    /// <summary>Null until the home screen or the shop has loaded them.</summary>
    public IReadOnlyList<SubscriptionDTO>? Subscriptions { get; private set; }

    public Observable<GemDTO> UpdateGemObservable => _gem;

    /// <summary>Checked once per frame.</summary>
    public Observable<(int Level, int Exp)> UpdateLevelExpObservable => Watch.Value(() => (Player.Level, Player.Exp));
    public Observable<int> UpdateStaminaObservable => Watch.Value(() => Player.Stamina);

    public void SetDataAtLogin(PlayerDTO player, GemDTO gem)
    {
        Player = player;
        player.InitNextRecoveryAt();
        _gem.Value = gem;
    }

    /// <summary>Notifies observers even if the record is the same. Negative counts mean that the server sent none.</summary>
    public void UpdateGem(GemDTO gem)
    {
        if (gem is { Free: >= 0, Paid: >= 0 })
            _gem.OnNext(gem);
    }

    /// <summary>Updates everything but the stamina, which comes in each response's headers.</summary>
    public void UpdateData(PlayerDTO dto)
    {
        if (dto.ID == Player.ID)
            Player.UpdateDTO(dto);
    }

    public void UpdateStamina(int stamina) => Player.UpdateStamina(stamina);

    public void UpdateName(string name) => Player.UpdateName(name);

    public void UpdateNextRecoveryAt(DateTime recoveryAt) => Player.UpdateNextRecoveryAt(recoveryAt);

    public void UpdateSubscription(IReadOnlyList<SubscriptionDTO>? subscriptions) => Subscriptions = subscriptions ?? Subscriptions;
}
