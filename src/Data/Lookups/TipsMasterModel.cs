/*
 * Selects tips by period, kind, content code or weighted chance. Only the lookup by code uses an
 * index; the other methods scan the loaded rows on each call. Methods that depend on the period
 * compare a tip's dates with the server time, but they differ in how they treat missing dates and
 * the exact end.
 */
using Tarvo.Data;
using Tarvo.Data.Master;

namespace Tarvo.Model.Master;

/// <summary>Hints, shown at random while loading, and in lists and help dialogs.</summary>
public sealed class TipsMasterModel : MasterModel
{
    readonly MasterTable<TipsMaster> _tipsMasters;
    readonly MasterIndex<string, TipsMaster> _tipsMasterDic;

    public TipsMasterModel()
    {
        _tipsMasters = Table<TipsMaster>();
        _tipsMasterDic = _tipsMasters.ByKey(row => row.Code);
    }

    public IReadOnlyList<TipsMaster> TipsMasters => _tipsMasters.Rows;

    /// <summary>All tips except future and past ones, in list order.</summary>
    public IReadOnlyList<TipsMaster> WithInPeriodTipsMasters
    {
        get
        {
            var now = ServerTime.Now;
            // Comparing a missing date gives false, so the negated tests let a tip without that
            // date through. Writing them as BeginningAt <= now would drop such tips.
            return [.. _tipsMasters.Rows.Where(tip => !(tip.BeginningAt > now) && !(tip.EndAt < now)).OrderBy(tip => tip.SortOrder)];
        }
    }

    /// <summary>
    /// Returns a random tip by weight. A kind code limits the choice to current tips of that content; otherwise, general tips count too.
    /// </summary>
    public TipsMaster? GetTipsMaster(string? kindCode)
    {
        var now = ServerTime.Now;
        // Here a missing date fails the test, so a running tip has both dates. The end is
        // inclusive.
        var running = _tipsMasters.Rows.Where(tip => tip.BeginningAt <= now && now <= tip.EndAt);
        List<TipsMaster> candidates = string.IsNullOrEmpty(kindCode)
            ? [.. _tipsMasters.Rows.Where(tip => tip.BeginningAt is null && tip.EndAt is null), .. running]
            : [.. running.Where(tip => tip.KindCode == kindCode)];

        // Each tip owns a stretch of numbers as long as its weight. With weights 3 and 5, a draw
        // of 2 picks the first tip; a draw of 4 skips it, leaves 1 and picks the second.
        var drawn = GameRandom.Next(Math.Max(candidates.Sum(tip => tip.Weight), 0));
        foreach (var tip in candidates)
        {
            if (drawn < tip.Weight)
                return tip;
            drawn -= tip.Weight;
        }
        // Reached when there are no candidates, or when the weights add up to no more than the
        // number drawn.
        return null;
    }

    public TipsMaster? GetTipsMasterByCode(string? code) =>
        _tipsMasterDic.Get(code, Miss.Error("TipsMasterModel.GetTipsMasterByCode: code=", " のTipsMasterが見つかりません"));

    public IReadOnlyList<TipsMaster> GetTipsMasterByKind(TipsEnum.TIPS_KIND kind) =>
        Find(tip => IsKind(tip, kind), kind, Miss.Error("TipsMasterModel.GetTipsMasterByKind: kind=", " のTipsMasterが見つかりません"));

    /// <summary>
    /// Null counts as the empty code and matches tips whose KindCode is empty, though the log line
    /// gets the code as passed.
    /// </summary>
    public IReadOnlyList<TipsMaster> GetTipsMasterByKindCode(string? kindCode) =>
        Find(
            tip => tip.KindCode == (kindCode ?? ""),
            kindCode,
            Miss.Error("TipsMasterModel.GetTipsMasterByKindCode: kindCode=", " のTipsMasterが見つかりません")
        );

    public bool ExistsTipsMasterByKindCode(string? kindCode) => _tipsMasters.Rows.Any(tip => tip.KindCode == (kindCode ?? ""));

    /// <summary>True only for tips with a beginning and an end. The end is exclusive.</summary>
    public bool IsWithinDeadline(TipsMaster tip, DateTime now) => tip.BeginningAt <= now && now < tip.EndAt;

    public bool IsKind(TipsMaster tip, TipsEnum.TIPS_KIND kind) => tip.Kind == kind;

    public IReadOnlyList<TipsMaster> GetTipsMastersWithinDeadline() =>
        [.. _tipsMasters.Rows.Where(tip => IsWithinDeadline(tip, ServerTime.Now))];

    public IReadOnlyList<TipsMaster> GetTipsMastersWithinDeadline(TipsEnum.TIPS_KIND kind) =>
        [.. GetTipsMastersWithinDeadline().Where(tip => IsKind(tip, kind))];

    /// <summary>
    /// The key only serves the log line. The result is a new list, empty rather than null when
    /// nothing fits.
    /// </summary>
    IReadOnlyList<TipsMaster> Find(Func<TipsMaster, bool> fits, object? key, Miss miss)
    {
        List<TipsMaster> found = [.. _tipsMasters.Rows.Where(fits)];
        if (found.Count == 0)
            miss.Write(key);
        return found;
    }
}
