namespace Brindlemoor.Game;

/// <summary>The quest of a chain that is on now; a chain that is over goes on showing its last one.</summary>
public sealed partial class UISideQuestMissionItem : MonoEntity
{
    SODirectionManager direction = null!;
    Event<int> evtSideQuestMissionReceived = null!;
    internal Label txtMission = null!, txtProcess = null!;
    internal Image imgMission = null!, _land = null!, _gain = null!, _sign = null!;
    /// <summary>Where there is room: who asks for it.</summary>
    internal FigureGraphic _who = null!;
    internal ProgressBar _bar = null!;
    internal UIReward uiReward = null!;
    internal SceneObject objButton = null!, objFinish = null!, btnGo = null!, btnClaim = null!, posStar = null!, _tickDone = null!, _light = null!;
    readonly List<UIStarItem> _stars = [];
    static readonly Color Golden = Color.Hex("#FFE59A");
    readonly TickData _tick = new();
    SideQuestMissionSave _save = null!;
    static readonly string[] Asks = ["Read", "Wave", "Warm", "Stretch"];
    (double Process, double Max, int Ticket) _shown = Unseen;
    int _pool;

    public UISideQuest Main { get; set; } = null!;
    public MissionEntity Entity { get; private set; } = null!;
    public bool IsFinish { get; private set; }
    public bool IsClaim => !IsFinish && _save.State == MissionState.Complete;
    public IReadOnlyList<UIStarItem> Stars => _stars;
    /// <summary>How far it is; nothing once there is no more to do.</summary>
    internal float Share => IsFinish || IsClaim ? 0 : _bar.Value;

    static (double, double, int) Unseen => (-1, -1, 0);
    static SideQuestSave Saves => DataManager.Save.SideQuest;

    public void Set(int pool)
    {
        _pool = pool;
        var chain = Saves.Table!.Pool[pool];
        var done = Saves.Index[pool];
        IsFinish = done >= chain.Count;
        var index = chain[Math.Min(done, chain.Count - 1)];
        (_save, Entity) = (Saves.List[index], Saves.Table.Data[index]);
        // A finished quest is no longer measured.
        var goal = MissionGoal.Of(Entity.Mission, Math.Max(_save.Max, 0));
        txtMission.Text = goal.Title;
        ShowPlace(Sprites.Find(goal.Picture));
        (_land.Sprite, _who.Skin, _who.Animation) = (Sprites.Find($"Kit/Yard_Wide{pool % 3}"), Kit.Visitor(pool + 2), Asks[pool % Asks.Length]);
        uiReward.Set(Entity.Reward);
        while (_stars.Count < chain.Count) _stars.Add(UIStarItem.Prefab.Spawn(posStar).Get<UIStarItem>()!);
        for (var i = 0; i < _stars.Count; i++)
        {
            _stars[i].Object.Active = i < chain.Count;
            _stars[i].Set(i < done);
        }
        _shown = Unseen;
        Look();
        if (IsFinish || IsClaim) return;
        _tick.Action = Look;
        _tick.Register();
    }

    /// <summary>Where it is done or who waits there, with the sign of what is counted. Without a place the sign stands alone.</summary>
    void ShowPlace(Sprite? sign)
    {
        var building = Entity.Mission.Type switch
        {
            RequireType.Serve => SOConstruction.Instance?.GetOnly(ConstructionType.Canteen),
            RequireType.Consume when MissionGoal.GoodOf((LootData)Entity.Mission.Data!, 0)?.Type == MaterialType.Wood => SOConstruction.Instance?.GetOnly(ConstructionType.Furnace),
            _ => null,
        };
        var place = building != null ? ConstructionLayout.LookOf(building!)
            : Entity.Mission.Type == RequireType.WinBattle ? SideLeaders.FaceOf(DataManager.Base.BattleMap.Level.ListCompetitor[0].EnemyId) : null;
        (imgMission.CutsShadow, imgMission.Sprite) = (building != null, place ?? sign);
        (_sign.Object.Active, _sign.Sprite) = (place is not null, sign);
    }

    /// <summary>Rewards come first, what is over comes last.</summary>
    public void Place()
    {
        if (IsFinish) Object.SiblingIndex = Main.Items.Count - 1;
        else if (IsClaim) Object.SiblingIndex = 0;
    }

    /// <summary>The player takes the reward. A second tap finds nothing to take.</summary>
    public void Claim()
    {
        if (!IsClaim) return;
        var (reward, at) = (Entity.Reward.Clone(), uiReward.Transform.Position);
        Saves.Received(Entity.Index, _pool);
        Saves.Save();
        SOLootShow.Instance?.Loot(reward, Location.Reward, SideQuestSave.Source, at, isMask: true);
        Set(_pool);
        btnGo.Get<Button>()!.Renew();
        // Where one reward was, the next one comes.
        foreach (var row in Main.Items) row.Place();
        evtSideQuestMissionReceived.Raise(Entity.Index);
    }

    /// <summary>The player asks for the way. The list makes room, unless he will come right back to it; before the week's tasks are known it always does.</summary>
    public async void Go()
    {
        var way = direction.Go(Entity.Mission);
        if (way.Success is { } lead)
        {
            // Another tap while it fades would lead the player twice.
            if (Main.IsLeaving) return;
            var isBack = !Constant.IsHideCurrentView(Entity.Mission.Type);
            if (!isBack) await Main.Leave();
            lead();
            if (isBack && !DataManager.Save.UnlockFeature.UnlockData.Contains(FeatureUnlockType.SevenDay)) await Main.Leave();
        }
        else if (way.Fail is { } tell) tell();
        else GameScene.Instance?.View<UIToast>()?.ShowI2("Unqualified");
    }

    /// <summary>Of all that are left to do it is the nearest to its reward.</summary>
    internal void Lead(bool isNearest)
    {
        var ground = Object.Get<Image>()!;
        (ground.Sprite, ground.Color) = (Sprites.Find(IsClaim ? "Kit/Well_On" : isNearest ? "Kit/Well_Gift" : "Kit/Well"), isNearest ? Golden : Color.White);
        _gain.Color = isNearest || IsClaim ? Color.White : Color.Clear;
        _light.Active = isNearest || IsClaim;
        btnGo.Repaint(isNearest ? "Green" : "Blue_Small");
        btnGo.Size(isNearest ? 210 : 180, isNearest ? 96 : 72);
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        _tick.UnRegister();
    }

    /// <summary>Runs in every frame: only news are written.</summary>
    void Look()
    {
        var now = (_save.Process, _save.Max, Ticket: IsFinish || IsClaim ? 0 : MissionGoal.SecondsToTicket(Entity.Mission));
        if (now == _shown) return;
        _shown = now;
        var (done, all) = now.Process.ShowOf(now.Max);
        txtProcess.Text = MissionGoal.WithTicket($"{done}/{all}", now.Ticket);
        _bar.Value = (float)(now.Process / Math.Max(1, now.Max));
        (objFinish.Active, objButton.Active) = (IsFinish, !IsFinish);
        _bar.Object.Active = !IsFinish;
        (btnClaim.Active, btnGo.Active) = (IsClaim, !IsClaim && direction.CanGo(Entity.Mission));
        _tickDone.Active = IsClaim;
        Main.Count();
        if (IsClaim) _tick.UnRegister();
    }
}

/// <summary>A step of a chain, done or still ahead. It is round, as stars are those of heroes.</summary>
public sealed class UIStarItem : MonoEntity
{
    const float Size = 24;

    internal static readonly Template<UIStarItem> Prefab = new("UI/Star", static () =>
    {
        var star = new UIStarItem();
        return new SceneObject("Star").Size(Size, Size).With(star, new LayoutElement { PreferredWidth = Size, PreferredHeight = Size }).With(
            Ui.Picture("Kit/Dot_Off", "Empty").Keep(out star._objInActive).Fill(), Ui.Picture("Kit/Dot_On", "Full").Keep(out star._objActive).Fill());
    });

    internal SceneObject _objActive = null!, _objInActive = null!;

    public bool IsOn => _objActive.Active;

    public void Set(bool on) => (_objActive.Active, _objInActive.Active) = (on, !on);
}
