namespace Tarvo.View.Battle;

public sealed class StartBuffPositionView : BaseView
{
    const float FINAL_POSITION_Y = 200;
    const float SPENT_SEC = 5;

    /// <summary>The view is scaled down, so that a name stops rising at the feet of its own unit.</summary>
    const float Zoom = .03f;

    /// <summary>
    /// The first name is below the gauge, in place of the buff icons; the others are over the legs. None covers a face or the gauge.
    /// </summary>
    static readonly float[] _lines = [0, 54, 82];

    static readonly float[] _linesWithoutGauge = [0, 28, 56];

    static readonly ObjectTemplate _startBuffPrefab = new("StartBuff", static () =>
    {
        var name = Ui.Text(Type.OnPicture with { Size = 20 }, align: TextAlign.MiddleLeft).Sized(300, 40).Named("Name");
        name.Place.Pivot = new(0, .5f);
        var icon = new BuffIconView(24);
        return new SceneObject("StartBuff").Put(name, icon);
    });

    readonly CanvasGroup _group = new();
    readonly (SceneObject? Shown, string Name, int Number)[] _shown = new (SceneObject?, string, int)[_lines.Length];
    int _count;

    /// <summary>Whether the unit has a gauge over its feet, for which the names leave room.</summary>
    public bool HasGauge { get; set; } = true;

    /// <summary>Whether a name is where the gauge has its buff icons.</summary>
    public bool IsOverIcons => HasGauge && _shown[0].Shown is { IsGone: false };

    public StartBuffPositionView()
    {
        Place.LocalScale = new(Zoom, Zoom, 1);
        this.With(_group);
    }

    public void CreateStartBuff(BuffViewData buffData)
    {
        var startBuff = vInstantiate(_startBuffPrefab, Object);
        var (name, icon) = (startBuff.Find("Name")!.Get<Label>()!, startBuff.GetInChildren<BuffIconView>()!);
        name.Text = buffData.Name;
        icon.Initialize(buffData, 0).Forget();
        var half = Math.Min(300, name.PreferredWidth) / 2;
        var height = (HasGauge ? _lines : _linesWithoutGauge)[TakeLine(startBuff, buffData.Name)];
        (icon.Place.AnchoredPosition, name.Place.AnchoredPosition) = (new(-half - 2, height), new(-half + 12, height));
        startBuff.Place.LocalScale = new(1 / Zoom, 1 / Zoom, 1);
        var area = new Box(new(-half - 14, height - 12), new(2 * half + 26, 24));
        StartBuffRising(startBuff, startBuff.Add(new CanvasGroup()), startBuff.Add(new Callout(() => area) { Stays = true })).Forget();
    }

    /// <summary>Fades out all names, including any that are added before <see cref="Clear"/>.</summary>
    public void FadeOut() => _group.FadeTo(0, .12f);

    /// <summary>Fades out the names that are shown now, and makes room for others.</summary>
    public async Task FadeAway()
    {
        await _group.FadeTo(0, .12f).ToTask(Gone);
        Clear();
    }

    public void Clear()
    {
        foreach (var (shown, _, _) in _shown)
            if (shown is { IsGone: false })
                shown.Active = false;
        Array.Clear(_shown);
        _group.Alpha = 1;
    }

    /// <summary>Takes the line that already shows this name, or else the lowest free line, or else the line of the oldest name.</summary>
    int TakeLine(SceneObject startBuff, string name)
    {
        var line = Enumerable
            .Range(0, _lines.Length)
            .MinBy(i => _shown[i] is ({ IsGone: false }, var other, var number) ? (other == name ? -1 : number) : 0);
        if (_shown[line].Shown is { IsGone: false } older)
            older.Active = false;
        _shown[line] = (startBuff, name, ++_count);
        return line;
    }

    async Task StartBuffRising(SceneObject startBuff, CanvasGroup group, Callout callout)
    {
        var (uncovered, covered) = (0f, 0f);
        for (var spent = 0f; spent < SPENT_SEC; spent += Time.Delta)
        {
            var at = startBuff.Place.AnchoredPosition;
            startBuff.Place.AnchoredPosition = at with { Y = at.Y + (FINAL_POSITION_Y - at.Y) * (spent / SPENT_SEC) * Time.Scale };
            // Under a balloon, only scraps of the name would be seen. Balloons bounce: wait until it has really gone.
            covered = callout.IsCovered ? .3f : covered - Time.Delta;
            uncovered = Math.Clamp(uncovered + Time.Delta * (covered > 0 ? -10 : 10), 0, 1);
            group.Alpha = Math.Clamp(Math.Min(spent * 10, (SPENT_SEC - spent) * 8), 0, uncovered);
            await Wait.NextFrame(Gone);
        }
        startBuff.Destroy();
    }
}
