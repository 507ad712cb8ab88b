namespace Tarvo.Model;

/// <summary>The player's own record, gems and subscriptions. Every answer that changes them writes here.</summary>
public sealed class PlayerDataModel
{
    readonly ReactiveProperty<GemDTO> _gem = new(new GemDTO());

    /// <summary>An empty record with id 0 until the login.</summary>
    public PlayerDTO Player { get; private set; } = new();
    public GemDTO Gem => _gem.Value;

    /// <summary>Null until the home screen or the shop told them.</summary>
    public IReadOnlyList<SubscriptionDTO>? Subscriptions { get; private set; }

    public Observable<GemDTO> UpdateGemObservable => _gem;

    /// <summary>Looked at once per frame.</summary>
    public Observable<(int Level, int Exp)> UpdateLevelExpObservable => Watch.Value(() => (Player.Level, Player.Exp));
    public Observable<int> UpdateStaminaObservable => Watch.Value(() => Player.Stamina);

    public void SetDataAtLogin(PlayerDTO player, GemDTO gem)
    {
        Player = player;
        player.InitNextRecoveryAt();
        _gem.Value = gem;
    }

    /// <summary>Observers hear it even when the record is the one held already. A negative count was not sent.</summary>
    public void UpdateGem(GemDTO gem)
    {
        if (gem is { Free: >= 0, Paid: >= 0 })
            _gem.OnNext(gem);
    }

    /// <summary>Everything but the stamina, which comes with each answer's headers.</summary>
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
