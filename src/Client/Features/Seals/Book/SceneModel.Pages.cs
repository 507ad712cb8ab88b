/*
 * Splits the album into turns and keeps track of the open one. The data comes either from a flat
 * sorted list, through SetSeals, or from blocks of lines per volume, through
 * SetThreeDeadlocksSort. Both set TargetPage first if a seal is selected, then the number of
 * turns, and end in ResetPage, which sends the turn to open. GetLines then delivers the cells of a
 * turn from whichever source the current order uses.
 */
namespace Tarvo.Model.SealPictorialBook;

// Lines, pages and turns. A turn is two facing pages. Turns count from 1, and 0 is an empty album.
partial class SceneModel
{
    /// <summary>
    /// 3 seals on each of 8 lines make 24 for a turn, 12 for a page.
    /// </summary>
    const int SealsOfTurn = ONE_LINE_CONTENT_LIMIT_NUM * LINE_CONTENT_NUM;
    const int HEAD_NUMBER = 0;

    readonly Signal<(int Turn, bool IsReset)> _currentTurnCountSubject = new();
    List<ThreeDeadLockDataBinder> _threeDeadLockList = [];
    /// <summary>
    /// Counts single pages, not turns. Zero makes ResetPage open turn 0 unless a target is set.
    /// </summary>
    int _maxPage;

    /// <summary>Sends the open turn. After a reset the album opens there at once; otherwise a page is turned first.</summary>
    public Observable<(int Turn, bool IsReset)> CurrentTurnCountObservable => _currentTurnCountSubject;
    public IReadOnlyList<ThreeDeadLockDataBinder> ThreeDeadLockList => _threeDeadLockList;
    public int CurrentTurnCount { get; private set; }
    public int MaxTurnCount { get; private set; }
    public bool MaxTurnCountZero => MaxTurnCount < 1;
    public bool IsCanPrevTurnPage => CurrentTurnCount > 1;
    public bool IsCanNextTurnPage => CurrentTurnCount != MaxTurnCount;

    /// <summary>The turn to open at; 0 for none.</summary>
    public int TargetPage { get; set; }

    // --- turning

    public void ResetPage() =>
        Turn(
            TargetPage >= 1 ? TargetPage
                : _maxPage != 0 ? 1
                : 0,
            isReset: true
        );

    public void SetTurnCount(int turnCount) => Turn(turnCount);

    public void NextPage(int count) => Turn(Math.Min(CurrentTurnCount + count, MaxTurnCount));

    public void BackPage(int count) => Turn(Math.Max(CurrentTurnCount - count, 1));

    void Turn(int turn, bool isReset = false)
    {
        // Stored before sending, so that subscribers who read the model see the new turn.
        CurrentTurnCount = turn;
        _currentTurnCountSubject.Send((turn, isReset));
    }

    /// <summary>
    /// Divides and rounds up: 25 seals at 24 a turn need 2 turns, and 0 seals need 0.
    /// </summary>
    static int Parts(int count, int size) => (count + size - 1) / size;

    // --- the sorted list

    public void SetSeals(IReadOnlyList<KeyValuePair<SealMaster, SealDTO?>> seals)
    {
        _filteredSealDic = new(seals);
        if (SelectedSeal is { } selected)
            TargetPage = Parts(seals.ToList().FindIndex(pair => pair.Key.Code == selected.Code) + 1, SealsOfTurn);
        SetMaxPage(seals.Count);
    }

    public void SetMaxPage(int contentCount)
    {
        // 25 seals fill 3 pages, which SetMaxTurnCount turns into 2 turns.
        _maxPage = Parts(contentCount, SealsOfTurn / 2);
        SetMaxTurnCount(_maxPage);
    }

    public void SetMaxTurnCount(int maxPage)
    {
        // Must be set before ResetPage sends the turn, because subscribers may read it.
        MaxTurnCount = Parts(maxPage, 2);
        ResetPage();
    }

    // --- the open turn

    /// <summary>Returns the lines of a turn, the first four on the left page, and its volume, or 0 for none.</summary>
    public (int Volume, IReadOnlyList<IReadOnlyList<SealCell>> Lines) GetLines(int turn)
    {
        if (!IsThreeDeadlockSort)
            return (
                0,
                [
                    .. _filteredSealDic
                        .Skip((turn - 1) * SealsOfTurn)
                        .Take(SealsOfTurn)
                        .Select(static pair => new SealCell(null, pair.Key, pair.Value))
                        .Chunk(ONE_LINE_CONTENT_LIMIT_NUM),
                ]
            );
        // Blocks count their turns from 0, while the album counts from 1, hence turn - 1.
        if (_threeDeadLockList.Find(block => block.StartTurnNum <= turn - 1 && turn - 1 <= block.EndTurnNum) is not { } open)
            return (0, []);
        // For a block that starts at 2, turn 4 is its second turn, so 8 lines are skipped.
        var lines = open.Lines.Skip((turn - 1 - open.StartTurnNum) * LINE_CONTENT_NUM).Take(LINE_CONTENT_NUM);
        return (open.Volume, [.. lines.Select(static line => (IReadOnlyList<SealCell>)[.. line.Values])]);
    }

    // --- the volumes in their original layout

    public void SetThreeDeadlocksSort(IReadOnlyList<KeyValuePair<SealMaster, SealDTO?>> seals)
    {
        _threeDeadLockList = [];
        var normal = seals
            .Where(static pair => pair.Key.SealCategory == SealEnum.CATEGORY.Normal)
            .ToDictionary(static pair => pair.Key.Code);
        // The turn, counted from 0, at which the next block starts. Each block begins on a fresh
        // turn, even if the last one left lines empty.
        var next = 0;
        foreach (var volume in normal.Values.Select(static pair => pair.Key.Volume).Distinct().Order())
        {
            // A volume without order records gets no block and uses up no turn.
            if (_sealMasterModel.GetSealOrderMastersByVolume(volume) is not { } orders)
                continue;
            var heads = orders.Values.ToLookup(static order => order.RowNumber == HEAD_NUMBER);
            var block = new ThreeDeadLockDataBinder { Volume = volume, StartTurnNum = next };
            block.Lines.AddRange(CreateThreeDeadlockLineData(volume, [.. heads[true]], normal, isHead: true));
            block.Lines.AddRange(CreateThreeDeadlockLineData(volume, [.. heads[false]], normal, isHead: false));
            Add(block);
        }
        if (CurrentCategory == SealEnum.CATEGORY.All)
        {
            var block = new ThreeDeadLockDataBinder { StartTurnNum = next, IsExtra = true };
            block.Lines.AddRange(
                CreateExtraThreeDeadlockLineData(seals.Where(static pair => pair.Key.SealCategory == SealEnum.CATEGORY.Extra))
            );
            // Collaboration seals appear only if owned, and start on a line of their own after the
            // extra seals.
            block.Lines.AddRange(CreateExtraThreeDeadlockLineData(seals.Where(static pair => pair.Key.IsCollab && pair.Value is not null)));
            if (block.Lines.Count > 0)
                Add(block);
        }
        // Even without blocks the album keeps one turn of two pages.
        _maxPage = Math.Max(next, 1) * 2;
        if (SelectedSeal is not null)
            SeTargetPageForThreeDeadlocksSort();
        SetMaxTurnCount(_maxPage);

        void Add(ThreeDeadLockDataBinder block)
        {
            _threeDeadLockList.Add(block);
            next = block.EndTurnNum + 1;
        }
    }

    /// <summary>
    /// Builds the lines of one volume, keyed by column. Head seals run on across lines: with a
    /// HeadNumber of 4, the first line has columns 1 to 3 and the second only column 4. Other lines
    /// always have columns 1 to 3, and line k takes the orders of row k + 1.
    /// </summary>
    public IReadOnlyList<OrderedDictionary<int, SealCell>> CreateThreeDeadlockLineData(
        int volumeIndex,
        IReadOnlyList<SealOrderMaster> orderMasters,
        IReadOnlyDictionary<string, KeyValuePair<SealMaster, SealDTO?>> sealPairDict,
        bool isHead
    )
    {
        if (_sealMasterModel.GetSealVolumeMastersByVolume(volumeIndex) is not { } volume)
            return [];
        var lines = new List<OrderedDictionary<int, SealCell>>();
        var count = isHead ? Parts(volume.HeadNumber, ONE_LINE_CONTENT_LIMIT_NUM) : volume.TrinityNumber;
        for (var k = 0; k < count; k++)
        {
            var line = new OrderedDictionary<int, SealCell>();
            var first = isHead ? k * ONE_LINE_CONTENT_LIMIT_NUM + 1 : 1;
            for (var column = first; column < first + ONE_LINE_CONTENT_LIMIT_NUM && !(isHead && column > volume.HeadNumber); column++)
                line.Add(
                    column,
                    CellOf(orderMasters.FirstOrDefault(order => order.ColumnNumber == column && (isHead || order.RowNumber == k + 1)))
                );
            lines.Add(line);
        }
        return lines;

        SealCell CellOf(SealOrderMaster? order)
        {
            // A place without an order still gets a cell, so that the seals after it keep their
            // columns.
            if (order is null)
                return new(new SealOrderMaster(), null, null);
            if (sealPairDict.TryGetValue(order.SealCode, out var pair))
                return new(order, pair.Key, pair.Value);
            Log.Error($"SealMaster not found. Code: {order.SealCode}");
            return new(order, null, null);
        }
    }

    /// <summary>
    /// Sorts the seals and cuts them into lines of three. The keys run on from line to line, so the
    /// second line has 4 to 6, and the last line may be shorter.
    /// </summary>
    public static IEnumerable<OrderedDictionary<int, SealCell>> CreateExtraThreeDeadlockLineData(
        IEnumerable<KeyValuePair<SealMaster, SealDTO?>> seals
    ) =>
        seals
            .OrderBy(static pair => pair.Key.SortOrder)
            .Select(static (pair, i) => KeyValuePair.Create(i + 1, new SealCell(null, pair.Key, pair.Value)))
            .Chunk(ONE_LINE_CONTENT_LIMIT_NUM)
            .Select(static line => new OrderedDictionary<int, SealCell>(line));

    /// <summary>If the seal is there twice, the last place counts.</summary>
    public void SeTargetPageForThreeDeadlocksSort()
    {
        TargetPage = 0;
        foreach (var block in _threeDeadLockList)
        {
            // Within a block the first matching line counts, while a later block overwrites the
            // result of an earlier one.
            var line = block.Lines.FindIndex(line =>
                line.Values.Any(cell => cell.Master is { } master && master.Code == SelectedSeal?.Code)
            );
            if (line >= 0)
                TargetPage = block.StartTurnNum + line / LINE_CONTENT_NUM + 1;
        }
    }

    /// <summary>
    /// Swaps the record in its cells and leaves lines and turns as they are. No turn is sent.
    /// </summary>
    public void UpdateThreeDeadlockSeals(SealDTO sealDTO)
    {
        foreach (var line in _threeDeadLockList.SelectMany(static block => block.Lines))
            for (var i = 0; i < line.Count; i++)
            {
                var cell = line.GetAt(i).Value;
                if (cell.Master?.Code != sealDTO.SealCode)
                    continue;
                line.SetAt(i, cell with { Seal = sealDTO });
                // Ends only this line; the search goes on, as the seal may also stand on another.
                break;
            }
    }
}
