using Tarvo.Model;
using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>
/// The badge on anything that waits for the player: <c>button.Marked(new BadgePresenter(BadgeType.Home_Gacha))</c>. It follows the player's
/// data while it is enabled.
/// </summary>
public sealed partial class BadgePresenter : BasePresenter
{
    readonly BadgeView _view;
    readonly CompositeDisposable _disposables = [];

    [Inject]
    readonly BadgeModels _models;

    BadgeType _badgeType;
    string _commandCode;

    public BadgePresenter()
        : this(BadgeType.None) { }

    /// <param name="commandCode">The code of what the badge is for, such as a unit, a quest or an event.</param>
    public BadgePresenter(BadgeType badgeType, string commandCode = "", BadgeView? view = null)
    {
        (_badgeType, _commandCode, _view) = (badgeType, commandCode, view ?? new BadgeView());
        _view.Object.Add(this);
    }

    /// <summary>The format of an event's remaining time, with "{0}".</summary>
    public string SimpleTextFormat { get; set; } = "";

    protected override void OnEnabled() => Initialize();

    /// <summary>Stops the updates, but keeps the mark as it is.</summary>
    protected override void OnDisabled() => _disposables.Clear();

    public void Initialize(string commandCode) => Initialize(_badgeType, commandCode);

    public void Initialize(BadgeType badgeType, string commandCode)
    {
        (_badgeType, _commandCode) = (badgeType, commandCode);
        // If it isn't on the stage yet, OnEnabled does this later.
        if (IsLive)
            Initialize();
    }

    void Initialize()
    {
        _disposables.Clear();
        var rule = BadgeRules.Of(_badgeType);
        var isReady = false;
        foreach (var source in rule?.Sources(_models) ?? [])
            _disposables.Add(
                source.Subscribe(_ =>
                {
                    if (isReady)
                        SetBadges();
                })
            );
        isReady = true;
        SetBadges();
    }

    void SetBadges()
    {
        _view.HideAll();
        BadgeRules.Of(_badgeType)?.Show(new BadgeCase(_models, _commandCode, _view, SimpleTextFormat));
    }
}
