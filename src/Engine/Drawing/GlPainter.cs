/*
 * Gathers shapes as quads in memory of its own and sends them to the card in as few draws as it
 * can. Begin readies the frame, drops what is disposed and brings pictures that are already read.
 * Add then turns each shape into quads, with pictures from files looked up on the pages of
 * CardPages. Flush binds the gathered textures, draws the waiting quads and empties both lists; it
 * runs when quads or texture slots run out, before the target or the blending changes, and in End.
 * Between BeginLights and EndLights drawing goes to a smaller light map, which is then multiplied
 * onto the window.
 */
using System.Numerics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Silk.NET.OpenGL;
using SkiaSharp;

namespace Brindlemoor.Engine;

/// <summary>
/// Draws with the graphics card (OpenGL 3.3). Quads are gathered and sent together; grey, flash and shine travel with the
/// corners and several textures share a draw, so that a whole village takes a handful of them.
/// </summary>
public sealed unsafe class GlPainter : Painter, IDisposable
{
    /// <summary>
    /// Four corners each make 65,536, so the highest index is 65,535: the last that a ushort in the
    /// index buffer can hold. More quads would need wider indexes.
    /// </summary>
    const int MostQuads = 16_384;
    /// <summary>Smaller copies of each picture from a file: halves, quarters, eighths.</summary>
    const int Copies = 3;

    /// <summary>
    /// What the card reads for one corner, 28 bytes without gaps. The constructor tells the card
    /// each offset by the field's name, so a new field needs an attribute there and in the shaders.
    /// </summary>
    [StructLayout(LayoutKind.Sequential)]
    struct Vertex
    {
        public Vector2 At;
        /// <summary>
        /// The place in the texture as shares of 65,535. V has to follow U directly, as one
        /// attribute reads both.
        /// </summary>
        public ushort U, V;
        public uint Color, Light, Flash;
        /// <summary>
        /// Where the corner lies along the shine, with 0 to 65,535 standing for minus to plus
        /// ShineRange. Without a shine it stays at the far end.
        /// </summary>
        public ushort Shine;
        /// <summary>
        /// Slot holds the texture's number and, in the same byte, the flags for lit, edges and
        /// alive.
        /// </summary>
        public byte Grey, Slot;
    }

    /// <summary>
    /// Kept once, so that asking each texture in each frame allocates nothing.
    /// </summary>
    static readonly Predicate<Arrival> IsRead = static arriving => arriving.Picture.IsRead;

    readonly GL _gl;
    readonly GlShaders _shaders;
    /// <summary>
    /// Outside the collector's reach: nothing checks its bounds, so Add must flush at MostQuads,
    /// and Dispose must free it.
    /// </summary>
    readonly Vertex* _vertices = (Vertex*)NativeMemory.Alloc(MostQuads * 4, (nuint)sizeof(Vertex));
    readonly uint _array, _buffer, _indexes;
    /// <summary>
    /// The textures that waiting quads draw from, of which the first _textures are set. Its length
    /// limits how many share a draw.
    /// </summary>
    readonly Texture?[] _slots;
    /// <summary>
    /// Every texture that Create has given a name on the card; DropDisposed and Dispose delete the
    /// names by this list.
    /// </summary>
    readonly List<Texture> _onCard = [];
    readonly CardPages _pages = new();
    /// <summary>
    /// Room for the smaller copies that Bring makes, kept between pictures and only ever grown.
    /// </summary>
    uint[] _copy = [];
    (uint Frame, Texture? Map) _light;
    (uint Width, uint Height) _size;
    int _quads, _textures;
    /// <summary>
    /// Whether a waiting quad has grey or flash; it goes to the shaders with the draw.
    /// </summary>
    bool _hasEffects;

    /// <summary>
    /// The context of the window must be current on this thread. The vertex array remembers the
    /// index buffer and the attributes that are set while it is bound, so it is bound first.
    /// </summary>
    public GlPainter(GL gl)
    {
        _gl = gl;
        _shaders = new GlShaders(gl);
        _slots = new Texture?[IsSoftware(gl.GetStringS(StringName.Renderer)) ? 1 : GlShaders.MostTextures];
        _array = gl.GenVertexArray();
        gl.BindVertexArray(_array);
        _buffer = gl.GenBuffer();
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, _buffer);
        _indexes = gl.GenBuffer();
        gl.BindBuffer(BufferTargetARB.ElementArrayBuffer, _indexes);
        gl.BufferData<ushort>(BufferTargetARB.ElementArrayBuffer, Indexes(), BufferUsageARB.StaticDraw);
        Attribute(0, 2, VertexAttribPointerType.Float, nameof(Vertex.At));
        Attribute(1, 2, VertexAttribPointerType.UnsignedShort, nameof(Vertex.U));
        Attribute(2, 4, VertexAttribPointerType.UnsignedByte, nameof(Vertex.Color));
        Attribute(3, 4, VertexAttribPointerType.UnsignedByte, nameof(Vertex.Flash));
        Attribute(4, 1, VertexAttribPointerType.UnsignedShort, nameof(Vertex.Shine));
        Attribute(5, 1, VertexAttribPointerType.UnsignedByte, nameof(Vertex.Grey));
        // Passed as a whole number, not as a share from 0 to 1, since the shader takes a number
        // and flags out of it.
        gl.VertexAttribIPointer(6, 1, VertexAttribIType.UnsignedByte, (uint)sizeof(Vertex), Offset(nameof(Vertex.Slot)));
        gl.EnableVertexAttribArray(6);
        Attribute(7, 4, VertexAttribPointerType.UnsignedByte, nameof(Vertex.Light));
        gl.Enable(EnableCap.Blend);
        gl.Disable(EnableCap.DepthTest);
    }

    /// <summary>How many draws and quads the running or last frame needed.</summary>
    public int Draws { get; private set; }
    public int QuadsDrawn { get; private set; }

    protected internal override bool IsPatient => true;

    /// <summary>Before anything else of the next frame is drawn: a page that is being drawn from makes the card wait.</summary>
    protected internal override bool Bring(Texture picture)
    {
        // One call makes at most one page on the card, to spread the work. A picture cut in four
        // gets a page with each call, and only the fourth returns true.
        var place = _pages.Find(picture);
        while (place is { Next: not null, Page.Texture.Card: not 0 }) place = place.Next;
        if (place.Page.Texture.Card == 0) Create(place.Page.Texture);
        return place.Next is null;
    }

    /// <summary>Begins a frame in a window of that many pixels; the play area lies in the given part of it, from the lower left.</summary>
    public void Begin(int width, int height, Rect box)
    {
        // The order matters: this disposes pages long unused, DropDisposed then deletes them from
        // the card, and only after that does BringWaiting go through what is left.
        _pages.BeginFrame();
        GlyphPages.Shared.BeginPicture();
        DropDisposed();
        BringWaiting();
        (_size, Draws, QuadsDrawn) = (((uint)width, (uint)height), 0, 0);
        // Pixels for each unit of the play area. At a density of 2, a box that begins 100 pixels
        // from the left puts the window's left edge at -50.
        Density = box.Size / new Vector2(Width, Height);
        Window = Rect.Between(-box.Min / Density, (new Vector2(width, height) - box.Min) / Density);
        _gl.BindFramebuffer(FramebufferTarget.Framebuffer, 0);
        _gl.Viewport(0, 0, (uint)width, (uint)height);
        _gl.ClearColor(0, 0, 0, 1);
        _gl.Clear(ClearBufferMask.ColorBufferBit);
        // Colours arrive multiplied with their opacity, so the source is added as it is.
        _gl.BlendFunc(BlendingFactor.One, BlendingFactor.OneMinusSrcAlpha);
        _gl.BindVertexArray(_array);
        _gl.BindBuffer(BufferTargetARB.ArrayBuffer, _buffer);
        Restore(Matrix3x2.Identity, Window);
    }

    /// <summary>Sends what is still waiting; the window can show the frame then.</summary>
    public void End() => Flush();

    /// <summary>Some drivers promise more than they can: in each frame it would fail, and the window stay black.</summary>
    /// <exception cref="InvalidOperationException">This one can't draw the game.</exception>
    public void Prove() => _shaders.Prove(_slots.Length);

    /// <summary>Returns when everything so far is drawn.</summary>
    public void Wait() => _gl.Finish();

    public override void BeginLights(Color ambient)
    {
        // What waits was meant for the window and must be drawn before the target changes.
        Flush();
        // At least one pixel each way, as a texture without a size can't be drawn into.
        var (width, height) = (Math.Max(1, (int)(_size.Width * LightScale)), Math.Max(1, (int)(_size.Height * LightScale)));
        if (_light.Map is null || _light.Map.Width != width || _light.Map.Height != height) MakeLightMap(width, height);
        _gl.BindFramebuffer(FramebufferTarget.Framebuffer, _light.Frame);
        _gl.Viewport(0, 0, (uint)width, (uint)height);
        _gl.ClearColor(ambient.R, ambient.G, ambient.B, 1);
        _gl.Clear(ClearBufferMask.ColorBufferBit);
    }

    public override void EndLights()
    {
        // The lights that still wait belong in the map, so they go before the window becomes the
        // target again.
        Flush();
        _gl.BindFramebuffer(FramebufferTarget.Framebuffer, 0);
        _gl.Viewport(0, 0, _size.Width, _size.Height);
        // Multiplies what the window holds by the map: white leaves a pixel as it is, a half
        // halves it.
        _gl.BlendFunc(BlendingFactor.DstColor, BlendingFactor.Zero);
        Restore(Matrix3x2.Identity, Clip);
        // What the card has drawn lies upside down in its memory.
        Quad(_light.Map!, Window, new Vector4(0, 1, 1, 0), Color.White);
        // Has to happen while the multiplying is still set, or the map would be laid over the
        // picture like any other.
        Flush();
        _gl.BlendFunc(BlendingFactor.One, BlendingFactor.OneMinusSrcAlpha);
    }

    /// <summary>What the window holds now, before it is shown.</summary>
    public SKBitmap Read(int width, int height)
    {
        // Only what has been sent can be read, so the waiting quads go first.
        Flush();
        using var upsideDown = new SKBitmap(Texture.Format(width, height));
        _gl.ReadPixels(0, 0, (uint)width, (uint)height, PixelFormat.Rgba, PixelType.UnsignedByte, (void*)upsideDown.GetPixels());
        var picture = new SKBitmap(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Opaque));
        // The card hands out the lowest row first. Of 600 rows, the picture's row 0 is taken from
        // row 599.
        for (var row = 0; row < height; row++)
            NativeMemory.Copy((void*)(upsideDown.GetPixels() + (height - 1 - row) * upsideDown.RowBytes), (void*)(picture.GetPixels() + row * picture.RowBytes), (nuint)(width * 4));
        return picture;
    }

    /// <summary>
    /// Each corner holds its place on the screen in X and Y and its place in the picture, 0 to 1,
    /// in Z and W. A texture that isn't from a file is drawn from directly, others from their page.
    /// </summary>
    protected internal override void Add(Texture texture, ReadOnlySpan<Vector4> corners, Color color, Vector3 shine)
    {
        if (!texture.IsFromFile) Add(texture, Vector2.Zero, Vector2.One, corners, color, shine);
        else if (_pages.Find(texture) is { Next: null } place) Add(place.Page.Texture, place.At, place.Size, corners, color, shine);
        else AddParts(texture, corners, color, shine);
    }

    /// <summary>Each part of a large picture shows its own part of the shape.</summary>
    void AddParts(Texture texture, ReadOnlySpan<Vector4> corners, Color color, Vector3 shine)
    {
        // Cutting asks for what lies in the first two numbers: here that is the place in the picture.
        Span<Vector4> turned = stackalloc Vector4[corners.Length], back = stackalloc Vector4[16];
        Turn(corners, turned);
        for (var place = _pages.Find(texture); place is not null; place = place.Next)
        {
            var part = Cut(turned, place.Part);
            // Fewer than three corners have no area: the shape shows nothing of this part.
            if (part.Length < 3) continue;
            Turn(part, back);
            // At is negative for parts further in. Of a picture 1536 wide, the second part begins
            // at 760 and is 776 wide, so the middle, 0.5, becomes (768 - 760) / 776 on its page.
            Add(place.Page.Texture, place.At, place.Size, back[..part.Length], color, shine);
        }
    }

    /// <summary>
    /// Swaps the two pairs of each corner, so that turning twice gives the corners back.
    /// </summary>
    static void Turn(ReadOnlySpan<Vector4> corners, Span<Vector4> into)
    {
        for (var i = 0; i < corners.Length; i++) into[i] = new(corners[i].Z, corners[i].W, corners[i].X, corners[i].Y);
    }

    /// <summary>
    /// Splits a convex shape into quads that all begin at its first corner. Five corners give 0, 1,
    /// 2, 3 and then 0, 3, 4, 4, whose second triangle has no area. Fewer than three give no quad.
    /// </summary>
    void Add(Texture texture, Vector2 at, Vector2 size, ReadOnlySpan<Vector4> corners, Color color, Vector3 shine)
    {
        var effect = Effect;
        var lit = (Shade.IsNone ? 0 : GlShaders.IsLit) | (Shade.HasEdges ? GlShaders.HasEdges : 0) | (Shade.IsAlive ? GlShaders.IsAlive : 0);
        var shade = Shade;
        var isShaded = !shade.IsNone && shade.Left != shade.Right;
        var vertex = new Vertex { Color = color.Premultiplied(), Light = shade.Left.Premultiplied(), Shine = ushort.MaxValue, Slot = (byte)(Slot(texture) | lit) };
        if (!effect.IsNone)
        {
            // Set only after Slot was asked above, since a Flush in there would clear it.
            _hasEffects = true;
            vertex.Grey = (byte)(Math.Clamp(effect.Grey, 0, 1) * 255);
            // The colour fills the three lower bytes and the amount the highest: red by a half is
            // 0x7F0000FF. Opacity is set to 1 first, or the multiplying would darken the colour.
            vertex.Flash = (effect.Flash with { A = 1 }).Premultiplied() & 0xFFFFFF | (uint)(Math.Clamp(effect.FlashAmount, 0, 1) * 255) << 24;
        }
        for (var next = 1; next + 1 < corners.Length; next += 2)
        {
            if (_quads == MostQuads)
            {
                // Flush forgets textures and effects, so the rest of this shape must ask for a
                // slot and report its effect again.
                Flush();
                vertex.Slot = (byte)(Slot(texture) | lit);
                _hasEffects = !effect.IsNone;
            }
            var to = _vertices + _quads++ * 4;
            Put(to, ref vertex, corners[0], at, size, shine);
            Put(to + 1, ref vertex, corners[next], at, size, shine);
            Put(to + 2, ref vertex, corners[next + 1], at, size, shine);
            Put(to + 3, ref vertex, corners[Math.Min(next + 2, corners.Length - 1)], at, size, shine);
            // Far from all lamps a thing is lit alike on both sides.
            if (!isShaded) continue;
            // Each corner gets the light of its own place from left to right, and the card blends
            // between them.
            for (var corner = to; corner < to + 4; corner++) corner->Light = shade.At(corner->At.X).Premultiplied();
        }
    }

    /// <summary>
    /// The vertex serves as a pattern: place and shine change with each corner, while colour,
    /// effects and slot stay.
    /// </summary>
    static void Put(Vertex* to, ref Vertex vertex, Vector4 corner, Vector2 at, Vector2 size, Vector3 shine)
    {
        vertex.At = new Vector2(corner.X, corner.Y);
        // Adding a half rounds to the nearest step: 0.5 becomes 32,768 and 1 becomes 65,535.
        vertex.U = (ushort)((at.X + corner.Z * size.X) * ushort.MaxValue + 0.5f);
        vertex.V = (ushort)((at.Y + corner.W * size.Y) * ushort.MaxValue + 0.5f);
        // The distance along the shine is linear in the place on the screen; 0 lands in the
        // middle, at 32,767, and what lies beyond the range is held at its ends.
        if (shine != NoShine)
            vertex.Shine = (ushort)(Math.Clamp((corner.X * shine.X + corner.Y * shine.Y + shine.Z) / GlShaders.ShineRange * 0.5f + 0.5f, 0, 1) * ushort.MaxValue);
        *to = vertex;
    }

    /// <summary>The place of a texture among those of the waiting quads.</summary>
    byte Slot(Texture texture)
    {
        for (var i = _textures - 1; i >= 0; i--)
            if (ReferenceEquals(_slots[i], texture)) return (byte)i;
        // With all slots taken the waiting quads are drawn and counting starts again at 0. A
        // number is therefore good only until the next Flush.
        if (_textures == _slots.Length) Flush();
        _slots[_textures] = texture;
        return (byte)_textures++;
    }

    void Flush()
    {
        if (_quads > 0)
        {
            for (var i = 0; i < _textures; i++) Bind(_slots[i]!, i);
            _shaders.Use(_textures, _hasEffects, Window, Around);
            // Asks for new storage each time, so that the card needn't finish earlier draws before
            // it takes these corners.
            _gl.BufferData(BufferTargetARB.ArrayBuffer, (nuint)(_quads * 4 * sizeof(Vertex)), _vertices, BufferUsageARB.StreamDraw);
            _gl.DrawElements(PrimitiveType.Triangles, (uint)_quads * 6, DrawElementsType.UnsignedShort, null);
            Draws++;
            QuadsDrawn += _quads;
        }
        // Done even without quads, because a shape with too few corners may have taken a slot.
        Array.Clear(_slots);
        (_quads, _textures, _hasEffects) = (0, 0, false);
    }

    void Bind(Texture texture, int slot)
    {
        // Create, Upload and Bring work on whatever is bound to the active unit, so this comes
        // first.
        _gl.ActiveTexture(TextureUnit.Texture0 + slot);
        if (texture.Card == 0) Create(texture);
        else _gl.BindTexture(TextureTarget.Texture2D, texture.Card);
        if (!texture.Changed.IsEmpty) Upload(texture);
        // Here pictures are brought whether read or not, as the draw that follows may show them.
        foreach (var picture in texture.Arriving) Bring(picture);
        texture.Arriving.Clear();
    }

    /// <summary>Letters and pictures that came since the last frame, as far as nobody has to wait for them.</summary>
    void BringWaiting()
    {
        _gl.ActiveTexture(TextureUnit.Texture0);
        foreach (var texture in _onCard)
        {
            if (texture.Changed.IsEmpty && !texture.Arriving.Exists(IsRead)) continue;
            _gl.BindTexture(TextureTarget.Texture2D, texture.Card);
            if (!texture.Changed.IsEmpty) Upload(texture);
            // Backwards, so that removing one doesn't shift those still to be looked at.
            for (var i = texture.Arriving.Count - 1; i >= 0; i--)
            {
                if (!IsRead(texture.Arriving[i])) continue;
                Bring(texture.Arriving[i]);
                texture.Arriving.RemoveAt(i);
            }
        }
    }

    void Create(Texture texture)
    {
        // Leaves the new texture bound, which Bind, MakeLightMap and the settings below rely on.
        texture.Card = _gl.GenTexture();
        _onCard.Add(texture);
        _gl.BindTexture(TextureTarget.Texture2D, texture.Card);
        var copies = texture.IsShrunk ? Copies : 0;
        // Only reserves room, without pixels: a page of 1024 gets levels of 1024, 512, 256 and
        // 128.
        for (var i = 0; i <= copies; i++)
            _gl.TexImage2D(TextureTarget.Texture2D, i, InternalFormat.Rgba8, (uint)(texture.Width >> i), (uint)(texture.Height >> i), 0, PixelFormat.Rgba, PixelType.UnsignedByte, null);
        Set(TextureParameterName.TextureMagFilter, (int)TextureMagFilter.Linear);
        Set(TextureParameterName.TextureMinFilter, (int)(texture.IsShrunk ? TextureMinFilter.LinearMipmapLinear : TextureMinFilter.Linear));
        Set(TextureParameterName.TextureWrapS, (int)TextureWrapMode.ClampToEdge);
        Set(TextureParameterName.TextureWrapT, (int)TextureWrapMode.ClampToEdge);
        // Drawings with thick lines may be a little sharper than the card's mean.
        if (texture.IsShrunk) _gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureLodBias, -0.5f);
        // Without this limit the card would expect copies down to a single pixel and treat the
        // texture as incomplete.
        Set(TextureParameterName.TextureMaxLevel, copies);
    }

    void Set(TextureParameterName name, int value) => _gl.TexParameter(TextureTarget.Texture2D, name, value);

    void Upload(Texture texture)
    {
        var (part, pixels) = (texture.Changed, texture.Pixels);
        // Rows are as long as the whole texture, so the card must skip what lies beside the
        // changed part.
        _gl.PixelStore(PixelStoreParameter.UnpackRowLength, pixels.RowBytes / 4);
        _gl.TexSubImage2D(TextureTarget.Texture2D, 0, part.Left, part.Top, (uint)part.Width, (uint)part.Height, PixelFormat.Rgba, PixelType.UnsignedByte,
            (void*)(pixels.GetPixels() + part.Top * pixels.RowBytes + part.Left * 4));
        texture.Taken();
    }

    /// <summary>Puts a picture with its smaller copies on the page that is bound.</summary>
    void Bring(Arrival arrival)
    {
        var (picture, part, x, y) = arrival;
        // The row is that of the whole picture, even when only a part is brought.
        var (row, width, height) = (picture.Width, part.Width, part.Height);
        var pixels = new ReadOnlySpan<uint>((void*)picture.Pixels.GetPixels(), row * picture.Height)[(part.Top * row + part.Left)..];
        // A quarter of the pixels holds the first halving, and the later ones fit over it.
        if (_copy.Length < width * height / 4) _copy = new uint[width * height / 4];
        for (var i = 0; i <= Copies; i++)
        {
            if (i > 0)
            {
                pixels = Halve(pixels, row, width >> i, height >> i, _copy);
                // The copies lie tightly packed, so from here on a row is as long as the copy is
                // wide.
                row = width >> i;
            }
            _gl.PixelStore(PixelStoreParameter.UnpackRowLength, row);
            fixed (uint* from = pixels)
                _gl.TexSubImage2D(TextureTarget.Texture2D, i, x >> i, y >> i, (uint)(width >> i), (uint)(height >> i), PixelFormat.Rgba, PixelType.UnsignedByte, from);
        }
        // A cut picture is read once for each part, so it may be told that its pixels are taken
        // only after the last.
        if (--picture.Missing == 0) picture.Taken();
    }

    /// <summary>Means of four pixels each, from rows of that length. The result may lie over the start of what it is made of.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    static ReadOnlySpan<uint> Halve(ReadOnlySpan<uint> pixels, int length, int width, int height, uint[] into)
    {
        // The mask keeps two channels with eight free bits above each, enough for a sum of four,
        // at most 1020. The other constant adds 2 to both, so that dividing by 4 rounds: 1, 2, 2,
        // 2 gives 9 >> 2 = 2.
        const uint half = 0xFF00FF, round = 0x20002;
        for (var row = 0; row < height; row++)
        {
            // Takes two pixels for each one written; an odd last column is left out.
            var upper = pixels.Slice(row * 2 * length, width * 2);
            var lower = pixels.Slice((row * 2 + 1) * length, width * 2);
            for (var i = 0; i < width; i++)
            {
                var (a, b, c, d) = (upper[i * 2], upper[i * 2 + 1], lower[i * 2], lower[i * 2 + 1]);
                var even = (a & half) + (b & half) + (c & half) + (d & half) + round >> 2 & half;
                var odd = (a >> 8 & half) + (b >> 8 & half) + (c >> 8 & half) + (d >> 8 & half) + round >> 2 & half;
                // Written never further on than what has been read, which is why the result may
                // overlay its source.
                into[row * width + i] = even | odd << 8;
            }
        }
        return into.AsSpan(0, width * height);
    }

    void DropDisposed()
    {
        for (var i = _onCard.Count - 1; i >= 0; i--)
        {
            // Names on the card are deleted here, at the start of a frame, and not at the moment a
            // texture is disposed.
            if (!_onCard[i].IsDisposed) continue;
            _gl.DeleteTexture(_onCard[i].Card);
            _onCard.RemoveAt(i);
        }
    }

    void MakeLightMap(int width, int height)
    {
        DropLightMap();
        // Nothing counts as changed, or Bind would upload the empty pixels over the lights that
        // were drawn.
        var map = new Texture(width, height) { Changed = SKRectI.Empty };
        _gl.ActiveTexture(TextureUnit.Texture0);
        Create(map);
        _light = (_gl.GenFramebuffer(), map);
        _gl.BindFramebuffer(FramebufferTarget.Framebuffer, _light.Frame);
        _gl.FramebufferTexture2D(FramebufferTarget.Framebuffer, FramebufferAttachment.ColorAttachment0, TextureTarget.Texture2D, map.Card, 0);
    }

    void DropLightMap()
    {
        if (_light.Map is not { } map) return;
        _gl.DeleteFramebuffer(_light.Frame);
        // The list still holds the map, so its name on the card goes with the next DropDisposed or
        // in Dispose.
        map.Dispose();
    }

    void Attribute(uint index, int count, VertexAttribPointerType type, string field)
    {
        // Whole numbers are scaled to 0 to 1, bytes by 255 and ushorts by 65,535; floats pass as
        // they are. The buffer with the corners must be bound, as the offset counts from its
        // start.
        _gl.VertexAttribPointer(index, count, type, type != VertexAttribPointerType.Float, (uint)sizeof(Vertex), Offset(field));
        _gl.EnableVertexAttribArray(index);
    }

    static void* Offset(string field) => (void*)Marshal.OffsetOf<Vertex>(field);

    /// <summary>
    /// A driver without a card reads every texture that a pixel might want; more draws are cheaper there. Told to leave the
    /// pixels out, it is as fast as a card.
    /// </summary>
    static bool IsSoftware(string renderer) => Environment.GetEnvironmentVariable("LP_NO_RAST") is null
        && (renderer.Contains("llvmpipe") || renderer.Contains("softpipe") || renderer.Contains("SwiftShader"));

    /// <summary>
    /// Two triangles for each quad, 0, 1, 2 and 0, 2, 3: the second quad reads 4, 5, 6, 4, 6, 7.
    /// They never change, so they are uploaded once.
    /// </summary>
    static ushort[] Indexes()
    {
        var all = new ushort[MostQuads * 6];
        for (var i = 0; i < MostQuads; i++)
            for (var k = 0; k < 6; k++)
                all[i * 6 + k] = (ushort)(i * 4 + k switch { 0 or 3 => 0, 1 => 1, 2 or 4 => 2, _ => 3 });
        return all;
    }

    public void Dispose()
    {
        // Before the loop, which then deletes the map's texture along with the others.
        DropLightMap();
        // Another window may show the same pictures, on pages of its own.
        _pages.Dispose();
        foreach (var texture in _onCard)
        {
            _gl.DeleteTexture(texture.Card);
            texture.Card = 0;
            // With no name and all of it marked as changed, the next painter that draws the
            // texture makes it anew and uploads it whole.
            texture.Changed = new SKRectI(0, 0, texture.Width, texture.Height);
        }
        _gl.DeleteBuffer(_buffer);
        _gl.DeleteBuffer(_indexes);
        _gl.DeleteVertexArray(_array);
        _shaders.Dispose();
        NativeMemory.Free(_vertices);
    }
}
