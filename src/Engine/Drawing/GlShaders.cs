using System.Globalization;
using System.Numerics;
using Silk.NET.OpenGL;

namespace Brindlemoor.Engine;

/// <summary>The programs of the graphics card, made when first needed: most draws want neither effects nor many textures.</summary>
sealed class GlShaders(GL gl) : IDisposable
{
    /// <summary>As many as every card has room for: each draw more costs as much as a house with its people.</summary>
    public const int MostTextures = 16;
    /// <summary>Beside the number of a texture: what is drawn stands in the light of the night.</summary>
    public const byte IsLit = 16;
    /// <summary>Beside it: it stands on the land, and its edges catch light.</summary>
    public const byte HasEdges = 32;
    /// <summary>And it is somebody.</summary>
    public const byte IsAlive = 64;
    /// <summary>The distance from the band of light travels as a share of this.</summary>
    public const float ShineRange = 4;

    const string Corner = """
        layout(location = 0) in vec2 place;
        layout(location = 1) in vec2 inTexture;
        layout(location = 2) in vec4 tint;
        layout(location = 3) in vec4 flash;
        layout(location = 4) in float shine;
        layout(location = 5) in float grey;
        layout(location = 6) in uint slot;
        layout(location = 7) in vec3 light;
        uniform vec4 window;
        out vec2 uv;
        out vec4 colour;
        out vec3 shade;
        flat out uint source;
        out vec2 spot;
        #ifdef EFFECTS
        flat out vec4 flashColour;
        flat out float greyness;
        out float band;
        #endif

        void main()
        {
            gl_Position = vec4((place - window.xy) / window.zw * 2 - 1, 0, 1);
            uv = inTexture;
            colour = tint;
            shade = light;
            source = slot;
            spot = place;
        #ifdef EFFECTS
            flashColour = flash;
            greyness = grey;
            band = (shine * 2 - 1) * SHINE_RANGE;
        #endif
        }
        """;

    static readonly string Pixel = """
        in vec2 uv;
        in vec4 colour;
        in vec3 shade;
        flat in uint source;
        in vec2 spot;
        #ifdef EFFECTS
        flat in vec4 flashColour;
        flat in float greyness;
        in float band;
        #endif
        uniform sampler2D textures[TEXTURES];
        out vec4 result;

        vec4 picture(vec2 uv)
        {
        #if TEXTURES > 1
            switch (source & (IS_LIT - 1u))
            {
                OTHERS
            }
        #endif
            return texture(textures[0], uv);
        }

        NIGHT
        OUTDOORS

        float beyond(vec2 way)
        {
            way /= dFdx(spot.x);
            return picture(uv + dFdx(uv) * way.x + dFdy(uv) * way.y).a;
        }

        void main()
        {
            vec4 c = picture(uv);
            bool hasEdges = (source & HAS_EDGES) != 0u;
            float body = hasEdges ? paint(c) : 0.0;
            bool isAlive = (source & IS_ALIVE) != 0u;
            float width = fire.w * (isAlive ? THIN_EDGE : 1.0);
            if (isAlive) c = inked(c);
            else if (hasEdges) c = inAir(c, body, spot);
            if ((source & IS_LIT) != 0u) c.rgb *= lit(c, shade);
            if (hasEdges) c = edged(c, body, spot, beyond((fire.xy - spot) / max(1, distance(fire.xy, spot)) * width), beyond(SKYWARD * width));
            c *= colour;
        #ifdef EFFECTS
            c.rgb = mix(c.rgb, vec3(dot(c.rgb, GREY)), greyness);
            c.rgb = mix(c.rgb, flashColour.rgb * c.a, flashColour.a);
            c.rgb += c.a * SHINE_STRENGTH * (1 - smoothstep(0, SHINE_WIDTH, abs(band)));
        #endif
            result = c;
        }
        """.Replace("NIGHT", "vec3" + Painter.InNight).Replace("OUTDOORS", Painter.OnEdges);

    /// <summary>What all painters agree on.</summary>
    static readonly string Constants = string.Create(CultureInfo.InvariantCulture, $"""
        #define GREY vec3({Painter.Grey.X}, {Painter.Grey.Y}, {Painter.Grey.Z})
        #define SHINE_RANGE {ShineRange:0.0}
        #define SHINE_WIDTH {Painter.ShineWidth}
        #define SHINE_STRENGTH {Painter.ShineStrength}
        #define IS_LIT {IsLit}u
        #define SKYWARD vec2({Surroundings.Skyward.X}, {Surroundings.Skyward.Y})
        #define HAS_EDGES {HasEdges}u
        #define IS_ALIVE {IsAlive}u
        #define THIN_EDGE {Painter.ThinEdge}

        """);

    sealed class Card(uint id, Func<string, int> find)
    {
        public readonly uint Id = id;
        public readonly int Place = find("window"), Land = find("land"), Fire = find("fire"), Flame = find("flame"), Sky = find("sky"), Air = find("air");
        public Rect Window;
        public Surroundings Around;
    }

    readonly Dictionary<(int Textures, bool Effects), Card> _programs = [];
    Card? _used;

    /// <summary>Makes the next draw use the smallest program that can do it, for a picture that shows so much.</summary>
    public void Use(int textures, bool effects, Rect window, Surroundings around)
    {
        var program = Find(textures <= 1 ? 1 : (int)BitOperations.RoundUpToPowerOf2((uint)textures), effects);
        if (_used != program) gl.UseProgram(program.Id);
        _used = program;
        if (program.Window != window) gl.Uniform4(program.Place, window.X, window.Y, window.Width, window.Height);
        if (program.Around != around)
        {
            gl.Uniform4(program.Land, around.Land);
            gl.Uniform4(program.Fire, around.Fire);
            gl.Uniform4(program.Flame, around.Flame);
            gl.Uniform4(program.Sky, around.Sky);
            gl.Uniform4(program.Air, around.Air);
        }
        (program.Window, program.Around) = (window, around);
    }

    /// <summary>Makes what most draws use, or says why this card can't.</summary>
    public void Prove(int textures) => Find(textures, effects: false);

    Card Find(int room, bool effects) => _programs.TryGetValue((room, effects), out var program) ? program : _programs[(room, effects)] = Make(room, effects);

    Card Make(int textures, bool effects)
    {
        var head = $"#version 330 core\n#define TEXTURES {textures}\n{(effects ? "#define EFFECTS\n" : "")}{Constants}";
        var program = gl.CreateProgram();
        var others = string.Join('\n', Enumerable.Range(1, textures - 1).Select(static i => $"case {i}u: return texture(textures[{i}], uv);"));
        uint[] shaders = [Compile(ShaderType.VertexShader, head + Corner), Compile(ShaderType.FragmentShader, head + Pixel.Replace("OTHERS", others))];
        foreach (var shader in shaders) gl.AttachShader(program, shader);
        gl.LinkProgram(program);
        if (gl.GetProgram(program, ProgramPropertyARB.LinkStatus) == 0) throw new InvalidOperationException($"The graphics card refuses a program: {gl.GetProgramInfoLog(program)}");
        foreach (var shader in shaders) gl.DeleteShader(shader);
        gl.UseProgram(program);
        for (var i = 0; i < textures; i++) gl.Uniform1(gl.GetUniformLocation(program, $"textures[{i}]"), i);
        return new Card(program, name => gl.GetUniformLocation(program, name));
    }

    uint Compile(ShaderType type, string text)
    {
        var shader = gl.CreateShader(type);
        gl.ShaderSource(shader, text);
        gl.CompileShader(shader);
        if (gl.GetShader(shader, ShaderParameterName.CompileStatus) == 0) throw new InvalidOperationException($"The graphics card refuses a program: {gl.GetShaderInfoLog(shader)}");
        return shader;
    }

    public void Dispose()
    {
        foreach (var program in _programs.Values) gl.DeleteProgram(program.Id);
    }
}
