/*
 * Draws a unit's HP and glides the bar to each new value over half a second. Initialize sets the
 * scale and fills the bar at once, UpdateHP starts the glide or redirects the one in progress, and
 * ForceUpdateHPGauge drops it and jumps. These paths end in Settle, which derives the number of
 * bars and the front bar's content from _currentHP, and in Draw, which shows them. The glide and
 * its callers share _currentHP, _currentHPDeltaTime and _hpUpdating, so one loop serves any number
 * of quick updates. Buff icons are rebuilt separately by UpdateBuff.
 */
using SkiaSharp;
using Tarvo.Art;
using Tarvo.Data.Battle.EventInfo;

namespace Tarvo.View.Battle;

/// <summary>An HP bar with element and buffs. Units with very high HP have several bars on top of each other.</summary>
public sealed class UnitHPGaugeView : BaseView
{
    const float WAIT_TIME = .5f;

    /// <summary>The fraction of HP from which the bar turns red.</summary>
    const float Danger = .3f;

    static readonly SKColor[] _hpGaugeHues = [Palette.Coral, Palette.Gold, Palette.Mint, Element.Blue.Hue(), Element.Purple.Hue()];

    readonly Image _attributeIcon = new() { TakesHits = false };
    readonly Gauge _hpGauge = new();
    /// <summary>
    /// The constructor creates this and the two labels below together, for a boss only, so a null
    /// check on this one covers all three.
    /// </summary>
    readonly Gauge? _stockGauge;
    readonly Label? _stockCountText;
    readonly Label? _displayHPNumText;
    readonly HorizontalGroup _buffIconsParent = new() { Spacing = 3, Align = LayoutAlign.MiddleLeft };
    readonly CanvasGroup _buffs = new();
    readonly ObjectTemplate _buffIconPrefab;
    readonly float _buffRoom;
    SKColor _hue;
    int _currentHP;
    /// <summary>
    /// The HP drawn in the front bar alone, not the unit's total; StockGaugeValue holds the rest.
    /// </summary>
    float _displayHP;
    float _maxHP = 1;
    float _currentHPDeltaTime;
    bool _hpUpdating;
    bool _isHPStock;
    int _stockGaugeCount = 1;
    int _valuePerOneGauge;
    CancellationTokenSource? _cancellationTokenSource;

    /// <param name="hasElement">Whether to show the unit's element.</param>
    public UnitHPGaugeView(float width, float height, bool isBoss = false, bool hasElement = true)
    {
        _attributeIcon.Enabled = hasElement;
        var sign = isBoss ? 44f : 26f;
        var buff = isBoss ? 36f : 22f;
        _buffIconPrefab = new ObjectTemplate("BuffIcon", () => new BuffIconView(buff));
        _buffRoom = isBoss ? 280 : 150;
        Place.Sized(width, height);
        if (isBoss)
        {
            _stockGauge = new Gauge(1);
            _stockGauge.Place.Stretch();
            _stockCountText = Ui.Text(Type.OnPicture with { Size = 32, Color = Palette.Gold }, align: TextAlign.MiddleRight);
            _stockCountText.Place.Pin(1, 1).At(0, 46).Sized(160, 40);
            _displayHPNumText = Ui.Text(Type.OnPicture with { Size = 24 }, align: TextAlign.MiddleRight);
            _displayHPNumText.Place.Pin(1, 1).At(-84, 40).Sized(280, 32);
            // It is put in before _hpGauge, so that the front bar is drawn over it.
            this.Put(_stockGauge);
        }
        _hpGauge.Place.Stretch();
        _attributeIcon.Place.Pin(0, .5f).At(-sign * .6f, 0).Sized(sign, sign);
        _buffIconsParent.Place.Pin(0, 0).At(isBoss ? 20 : 0, -buff - (isBoss ? 10 : 5)).Sized(width, buff);
        this.Put(_hpGauge, _attributeIcon, _buffIconsParent.With(_buffs));
        if (isBoss)
            this.Put(_displayHPNumText!, _stockCountText!);
    }

    /// <summary>Whether the buff icons are shown, if there are any.</summary>
    public bool ShowsBuffs
    {
        set
        {
            // Setting the same value again must not restart the fade.
            if (_buffIconsParent.Object.ActiveSelf == value)
                return;
            _buffIconsParent.Object.Active = value;
            // Slowly: something else may soon take their place again.
            _buffs.Alpha = 0;
            _buffs.FadeTo(1, .5f);
        }
    }

    /// <summary>HP per bar.</summary>
    float GaugeValue => Math.Max(1, _isHPStock ? _valuePerOneGauge : _maxHP);
    /// <summary>
    /// HP in the bars behind the front one. With 1000 HP per bar and three bars it is 2000; with
    /// one bar it is 0, so _displayHP is then the whole HP.
    /// </summary>
    float StockGaugeValue => GaugeValue * (_stockGaugeCount - 1);

    public void Initialize(int maxHP, int currentHP, Sprite? element, int valuePerOneGauge, bool isEnemy)
    {
        Tasks.Renew(ref _cancellationTokenSource, Gone);
        (_hpUpdating, _hue) = (false, isEnemy ? Palette.Coral : Palette.Mint);
        (_currentHP, _valuePerOneGauge, _maxHP, _isHPStock) = (currentHP, valuePerOneGauge, maxHP, valuePerOneGauge >= 1);
        // Settle reads the HP, the scale and the hue, so all of them must be set before it.
        Settle();
        SetAttributeIcon(element);
        SetActive(true);
    }

    public void SetAttributeIcon(Sprite? element) => _attributeIcon.Sprite = element;

    public void SetActive(bool isActive) => Object.Active = isActive;

    void Settle()
    {
        // Rounding up keeps a full front bar from counting as an extra one. With 1000 HP per bar,
        // 2500 HP gives three bars with 500 in front, and 2000 gives two with 1000 in front. At 0
        // HP one empty bar remains.
        _stockGaugeCount = Math.Max(1, (int)MathF.Ceiling(_currentHP / GaugeValue));
        _displayHP = _currentHP - StockGaugeValue;
        Draw();
    }

    void Draw()
    {
        // The front bar's share, not the unit's: only a gauge without stock bars turns red by it,
        // for example at 300 of 1000 HP.
        var left = _displayHP / GaugeValue;
        _hpGauge.Value = left;
        if (_stockGauge is null)
            _hpGauge.Hue = left <= Danger ? Palette.Coral : _hue;
        else
            UpdateAllOutBattleValue(_stockGauge);
    }

    void UpdateAllOutBattleValue(Gauge stockGauge)
    {
        var count = _hpGaugeHues.Length;
        // The front bar uses the hue at its count and the bar behind it the one before. At three
        // bars these are indexes 3 and 2; when the count falls to two, the front takes index 2, so
        // the bar that was behind seems to move forward in its own colour.
        _hpGauge.Hue = _isHPStock ? _hpGaugeHues[_stockGaugeCount % count] : _hue;
        stockGauge.Hue = _hpGaugeHues[(_stockGaugeCount + count - 1) % count];
        var hasMore = _stockGaugeCount > 1;
        // The next bar is visible where the front one is empty.
        _hpGauge.Alpha = hasMore ? 0 : 1;
        stockGauge.Object.Active = _stockCountText!.Object.Active = hasMore;
        _stockCountText.Text = $"x{_stockGaugeCount}";
        _displayHPNumText!.Object.Active = _isHPStock;
        _displayHPNumText.Text = $"{(int)(_displayHP + StockGaugeValue)} / {(int)_maxHP}";
    }

    /// <summary>
    /// Setting the elapsed time to 0 gives a running glide another half second towards the new HP,
    /// from wherever the bar is now. A second loop would move the same bar twice per frame.
    /// </summary>
    public void UpdateHP(int currentHP, int maxHP)
    {
        (_maxHP, _currentHP, _currentHPDeltaTime) = (maxHP, currentHP, 0);
        if (_hpUpdating)
            return;
        _hpUpdating = true;
        UpdateDisplayHPGauge(_cancellationTokenSource?.Token ?? Gone).Forget();
    }

    async Task UpdateDisplayHPGauge(CancellationToken token)
    {
        // The first pass has an elapsed time of 0 and moves nothing. At .25 seconds a pass closes
        // half of the remaining gap; the factor stays below 1, so the bar can't overshoot.
        while (_currentHPDeltaTime < WAIT_TIME)
        {
            if (_isHPStock)
                await ChangeStockCount(token);
            // Computed after ChangeStockCount, since a changed number of bars also changes
            // StockGaugeValue.
            var target = _currentHP - StockGaugeValue;
            _displayHP += (target - _displayHP) * (_currentHPDeltaTime / WAIT_TIME);
            Draw();
            _currentHPDeltaTime += Time.Delta;
            await Wait.NextFrame(token);
        }
        // The loop only approaches the target, and may have bars left to remove; this sets the
        // exact result.
        Settle();
        _hpUpdating = false;
    }

    /// <summary>Removes an empty bar, or adds another one. The new front bar starts full or empty.</summary>
    async Task ChangeStockCount(CancellationToken token)
    {
        // Going from 2500 to 1800 HP with 1000 per bar, the target is 1800 - 2000 = -200, so the
        // third bar goes and the second starts full; the next target is 800. Each call changes one
        // bar at most. A target of exactly 0 or one full bar changes nothing here.
        var target = _currentHP - StockGaugeValue;
        if (_stockGaugeCount > 1 && target < 0)
            (_stockGaugeCount, _displayHP) = (_stockGaugeCount - 1, GaugeValue);
        else if (target > GaugeValue)
            (_stockGaugeCount, _displayHP) = (_stockGaugeCount + 1, 0);
        else
            return;
        Draw();
        await Wait.NextFrame(token);
    }

    public void ForceUpdateHPGauge(int currentHP, int maxHP)
    {
        // The running glide has to end first, or it would go on moving the bar. It then doesn't
        // reach the line that clears _hpUpdating, so that is done here; left true, it would keep
        // UpdateHP from starting another.
        Tasks.Renew(ref _cancellationTokenSource, Gone);
        (_maxHP, _currentHP, _hpUpdating) = (maxHP, currentHP, false);
        Settle();
    }

    /// <summary>Buffs with a special end condition come last.</summary>
    public void UpdateBuff(IReadOnlyList<BuffMaster?> buffMasters, IReadOnlyList<BuffInfo> buffInfos)
    {
        _buffIconsParent.Object.DestroyAllChildren();
        // If there are many, let them overlap rather than reach into the next gauge.
        var size = _buffIconsParent.Place.Size.Y;
        // A negative spacing makes icons overlap. With 22 wide icons and room for 150, six fit at
        // the normal 3, while eight get (150 - 176) / 7, about -3.7. The inner Max avoids dividing
        // by 0 for a single icon.
        _buffIconsParent.Spacing = Math.Min(3, (_buffRoom - buffInfos.Count * size) / Math.Max(1, buffInfos.Count - 1));
        foreach (var buff in buffInfos.OrderBy(static buff => buff.IsCancelCondition))
            if (buffMasters.FirstOrDefault(master => master?.Code == buff.BuffCode) is { } master)
                _buffIconPrefab.Copy<BuffIconView>(_buffIconsParent).Initialize(new BuffViewData(master), buff.StackCount).Forget();
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        _cancellationTokenSource?.Cancel();
    }
}
